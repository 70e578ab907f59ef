using System.Numerics;
namespace Cubegrove.Game.Tests.Board;

public sealed class GoalFlightTests : BoardTests
{
    [Fact]
    public void A_goal_counts_at_once_but_its_display_waits_for_the_flying_items()
    {
        game.Screen.Add(new ItemCollectWindow());
        game.Level("""
            r r r
            b g b
            """, goals: "cube red 3");
        game.Tap(0, 1);
        Assert.Equal((3, 0), (game.Goal(0).collected, game.Goal(0).arrived));

        var seen = new List<int>();
        game.StepUntil(() =>
        {
            if (!seen.Contains(game.Goal(0).arrived)) seen.Add(game.Goal(0).arrived);
            return Windows.Contains("EndRocketWindow");
        });
        Assert.Equal([0, 1, 2, 3], seen);
        Assert.Equal(0, ItemCollectWindow.Instance!.InFlight);
    }

    /// <summary>Pieces that break fade in when they begin to fly, but nothing covers an animal that has reached the bottom.</summary>
    [Fact]
    public void An_animal_stays_visible_when_it_leaves_the_board()
    {
        game.Screen.Add(new ItemCollectWindow());
        game.Level("""
            be g
            r  r
            """, goals: "bear 1");
        game.Tap(0, 0);
        game.StepUntil(static () => ItemCollectWindow.Instance!.InFlight > 0);

        Assert.Equal(1, game.Screen.All<Flight>().Single().All<Sprite>().Single().Alpha);
    }

    /// <summary>
    /// All cubes fly into the new rocket, so the goal counts them at once. Only if curtains also need such cubes, they are counted one by
    /// one.
    /// </summary>
    [Theory]
    [InlineData("cube blue 5", 5, 5, 5)]
    [InlineData("cube red 9", 0, 1, 5)]
    public void Cubes_that_become_a_rocket_count_for_goals_without_a_flight(string curtains, int atOnce, int after18Steps, int inTheEnd)
    {
        game.Screen.Add(new ItemCollectWindow());
        game.Level("r r r r r b g", goals: "cube red 9", more: $"curtains: 1x1 at 5 0, {curtains}");
        game.Tap(0, 0);
        Assert.Equal((atOnce, atOnce), (game.Goal(0).collected, game.Goal(0).arrived));

        game.Step(18);                                       // .3 s
        Assert.Equal(after18Steps, game.Goal(0).collected);
        for (var count = after18Steps + 1; count <= inTheEnd; count++)
        {
            game.Step(3);
            Assert.Equal(count, game.Goal(0).collected);
        }
        game.Step(120);
        Assert.Equal(5, game.Goal(0).arrived);
    }

    [Fact]
    public void Items_collected_from_a_shaking_board_start_at_the_resting_position()
    {
        game.Level("r r b");
        var before = game.Board.GetCellOnStage(1, 0);

        game.Board.ShakeCamera();
        game.Step(3);

        Assert.Equal(0, Vector2.Distance(before, game.Board.GetCellOnStage(1, 0)), tolerance: .01f);
    }

    [Fact]
    public void Loading_a_level_removes_items_that_still_fly()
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
