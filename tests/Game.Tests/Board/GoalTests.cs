namespace Cubegrove.Game.Tests.Board;

public sealed class GoalTests : BoardTests
{
    [Theory]
    [InlineData("bar", "balloon 1, balloon autoMax 1", "0 1")]
    [InlineData("ba", "balloon autoMax 1, balloon 1", "0 1")]
    [InlineData("hj", "huoJian autoMax 9", "1")]
    [InlineData("nd", "nuclear_device 9", "1")]
    [InlineData("p2", "small_panda 1", "1")]                 // a large panda at the end of its path
    [InlineData("r", "cube red 1, cube red 1", "1 0")]       // counts for the first goal that still needs it
    public void A_removed_piece_counts_for_the_goal_of_its_kind(string piece, string goals, string collected)
    {
        var width = piece switch { "hj" or "p2" => 2, "nd" => 3, _ => 1 };
        var row = string.Join(' ', Enumerable.Repeat("_", width)) + " g g\n";
        var lowestRow = piece + string.Concat(Enumerable.Repeat(" _", width - 1)) + " g g";
        game.Level(
            string.Concat(Enumerable.Repeat(row, width - 1)) + lowestRow,
            goals: goals + ", cube orange 9",
            more: "drops: y 1");
        game.Hit(0, 0);
        game.Step(2);

        Assert.Equal(collected, string.Join(' ', game.Board.mTargetList.SkipLast(1).Select(goal => goal.collected)));
    }

    [Fact]
    public void Curtains_open_when_their_own_goals_are_met()
    {
        game.Level("""
            r r b r
            b g y r
            """, goals: "cube orange 9", more: "curtains: 2x1 at 1 0, cube red 3\ndrops: y 1");
        game.Tap(0, 1);
        game.Settle();
        Assert.Equal((1, 2), (game.Cell(1, 0).curtain, game.Board.subGoalGroups[0]!.goals[0].collected));
        game.Tap(3, 0);
        game.Settle();
        Assert.Equal((0, 0), (game.Cell(1, 0).curtain, game.Cell(2, 0).curtain));
    }

    /// <summary>Simulated players play a level many times with the same data.</summary>
    [Fact]
    public void Curtains_are_closed_each_time_their_level_starts()
    {
        game.Level("r r");
        var level = LevelText.Parse("moves: 9\ngoals: cube orange 9\ncurtains: 1x1 at 2 0, cube red 2\n\nr r b g");
        for (var start = 0; start < 2; start++)
        {
            game.Board.BuildLevel(level);
            game.Step();
            Assert.Equal((1, 0), (game.Cell(2, 0).curtain, game.Board.subGoalGroups[0]!.goals[0].collected));
            game.Tap(0, 0);
            game.Settle();
        }
    }

    [Fact]
    public void An_animal_is_collected_at_the_bottom_unless_it_is_caged()
    {
        game.Level("""
            be y g
            bx1 [be] g
            """, goals: "bear 2", more: "drops: b 1");
        game.Hit(0, 0);
        game.Settle();
        Assert.Equal((1, 70), (game.Goal(0).collected, game.Status.score));
        game.Hit(1, 0);
        game.Settle();
        Assert.Equal(2, game.Goal(0).collected);
    }

    [Fact]
    public void Cubes_charge_the_highest_big_rocket_that_needs_their_colour()
    {
        game.Level("""
            br>2r _ r r
            br>9r _ b g
            b g r r
            """, more: "drops: y 1");
        var (high, low) = (game.Piece(0, 2)!, game.Piece(0, 1)!);
        game.Tap(2, 0);
        Assert.Equal((0, 2, 9), (high.layers, high.power, low.layers));
        game.Settle();                                       // the rocket fires and clears its row
        Assert.Null(game.Board.GetPiece(high.index));
        game.Tap(2, 1);
        Assert.Equal((7, 2), (low.layers, low.power));
    }

    public static TheoryData<string, string, int> Targets => new()
    {
        { "cube autoMax", "r g b", 3 + 2 },                  // the test adds two red cubes to each row
        { "cube red", "r g r", 2 + 2 },
        { "box none", "bx bxr r", 1 },
        { "box autoMax", "bx bxr r", 1 },
        { "box red", "bx bxr r", 0 },
        { "pencil none", "pb r r", 1 },
        { "ball none", "bs bs r", 2 },
        { "shelf none", "sh2 sh1 r", 1 },
        { "bubble none", "(r) (bx) g", 1 },
        { "ice_breaker_up none", "i<0 i>0 r", 2 },
        { "mouse none", "mu r r", 0 },
        { "key none", "r r r", 0 },
    };

    [Theory, MemberData(nameof(Targets))]
    public void A_launcher_targets_pieces_that_a_goal_needs(string goal, string row, int count)
    {
        game.Level(row + " r r", more: "drops: y 1");
        var words = goal.Split(' ');

        var targets = LauncherTargetPicker.PickTargets(GameUtils.ParseItemType(words[0]), GameUtils.ParseColorType(words[1]), 10);
        Assert.Equal(count, targets.Distinct().Count());
    }

    /// <summary>The piece below a bear blocks its way to the bottom.</summary>
    [Theory]
    [InlineData("bx", 1)]
    [InlineData("[r]", 1)]
    [InlineData("ro", 1)]
    [InlineData("ov", 0)]
    public void A_launcher_targets_the_piece_that_blocks_an_animal(string below, int count)
    {
        game.Level($"be r r\n{below} g g\ncw b b");

        var targets = LauncherTargetPicker.PickTargets(EItemType.bear, EColorType.none, 10);
        Assert.Equal(Enumerable.Repeat((46, 79), count), targets.Select(target => (target.x, target.y)));

        game.Board.RemovePieceAt(46, 79);                    // the bear can fall now
        game.Cell(0, 1).cage = 0;
        Assert.Empty(LauncherTargetPicker.PickTargets(EItemType.bear, EColorType.none, 10));
    }
}
