using System.Numerics;
namespace Cubegrove.Game.Tests.Board;

public sealed class GoalFlightTests : BoardTests
{
    [Fact]
    public void A_goal_is_met_at_once_and_seen_to_be_met_when_its_items_arrive()
    {
        game.Screen.Add(new ItemCollectWindow());
        game.Level("""
            r r r
            b g b
            """, goals: "cube red 3");
        game.Tap(0, 1);
        Assert.Equal((3, 0), (game.Goal(0).collected, game.Goal(0).arrived));

        var seen = new List<int>();
        while (!Windows.Contains("EndRocketWindow"))
        {
            game.Step();
            if (!seen.Contains(game.Goal(0).arrived)) seen.Add(game.Goal(0).arrived);
        }
        Assert.Equal([0, 1, 2, 3], seen);
        Assert.Equal(0, ItemCollectWindow.Instance!.InFlight);
    }

    /// <summary>They all fly into the rocket. Only curtains that need them get them one by one.</summary>
    [Theory]
    [InlineData("cube blue 5", 5, 5, 5)]
    [InlineData("cube red 9", 0, 1, 5)]
    public void Cubes_that_become_a_rocket_count_without_a_flight(string curtains, int atOnce, int soon, int late)
    {
        game.Screen.Add(new ItemCollectWindow());
        game.Level("r r r r r b g", goals: "cube red 9", more: $"curtains: 1x1 at 5 0, {curtains}");
        game.Tap(0, 0);
        Assert.Equal((atOnce, atOnce), (game.Goal(0).collected, game.Goal(0).arrived));

        game.Step(18);                                       // .3 s
        Assert.Equal(soon, game.Goal(0).collected);
        for (var count = soon + 1; count <= late; count++)
        {
            game.Step(3);
            Assert.Equal(count, game.Goal(0).collected);
        }
        game.Step(120);
        Assert.Equal(5, game.Goal(0).arrived);
    }

    [Fact]
    public void What_flies_off_a_shaking_board_takes_the_same_way()
    {
        game.Level("r r b");
        var before = game.Board.GetCellOnStage(1, 0);

        game.Board.ShakeCamera();
        game.Step(3);

        Assert.Equal(0, Vector2.Distance(before, game.Board.GetCellOnStage(1, 0)), tolerance: .01f);
    }

    [Fact]
    public void A_new_level_forgets_what_still_flies()
    {
        game.Screen.Add(new ItemCollectWindow());
        game.Level("r r b", goals: "cube red 9");
        game.Tap(0, 0);
        game.Step(2);
        Assert.Equal(2, ItemCollectWindow.Instance!.InFlight);
        game.Level("r r b", goals: "cube red 9");
        game.Step(120);

        Assert.Equal((0, 0), (ItemCollectWindow.Instance!.InFlight, game.Goal(0).arrived));
    }
}
