using Cubegrove.Game.Board;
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
        for (var i = 0; i < 120; i++)
        {
            game.Step();
            if (!seen.Contains(game.Goal(0).arrived)) seen.Add(game.Goal(0).arrived);
        }
        Assert.Equal([0, 1, 2, 3], seen);
        Assert.Equal(0, ItemCollectWindow.Instance!.InFlight);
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
