using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Board;

public sealed class AfterMoveTests : BoardTests
{
    [Fact]
    public void Two_quick_moves_spread_viruses_twice_and_turn_a_compass_once()
    {
        game.Level("""
            vi y g y g
            cw cw cw cw cw
            r r co^ b b
            """, goals: "virus 1, cube orange 9", more: "drops: p 1");
        game.Tap(0, 0);
        game.Tap(3, 0);
        game.Settle();

        Assert.Equal((2, EDir.right), (game.Status.movesUsed, game.Piece(2, 0)!.direction));
        Assert.Equal((3, 3), (game.Board.CountPiecesOfType(EItemType.virus, includeMoving: true), game.Goal(0).required));
    }

    [Fact]
    public void Viruses_do_not_spread_after_a_move_that_removed_one()
    {
        game.Level("""
            vi y g y vi
            cw g cw cw r
            r r cw cw r
            """, goals: "virus 2", more: "drops: p 1");
        game.Tap(4, 1);                                      // next to the virus on the right
        game.Settle();

        Assert.Equal((1, 2, 1), (CountViruses(), game.Goal(0).required, game.Goal(0).collected));
        game.Tap(0, 0);
        game.Settle();
        Assert.Equal(2, CountViruses());

        int CountViruses() => game.Board.CountPiecesOfType(EItemType.virus, includeMoving: true);
    }

    [Fact]
    public void A_virus_never_replaces_a_special_piece()
    {
        game.Level("""
            vi bo r r
            ro cw b g
            """, goals: "virus 1, cube orange 9");
        game.Tap(2, 1);
        game.Settle();

        Assert.Equal((1, 1), (game.Board.CountPiecesOfType(EItemType.virus, includeMoving: true), game.Goal(0).required));
    }

    [Fact]
    public void A_virus_may_replace_a_cube_of_a_pair()
    {
        game.Level("""
            vi g g r r
            cw y p b y
            """, goals: "virus 1, cube orange 9");
        TestBGuideManager.Instance.SetCombinationPropDone(false);      // makes the game search for adjacent special pieces
        game.Tap(3, 1);
        game.Settle();

        Assert.Equal(2, game.Board.CountPiecesOfType(EItemType.virus, includeMoving: true));
    }

    [Theory]
    [InlineData("y", "he y")]
    [InlineData("[y]", "y he")]                              // a caged piece can't swap places
    public void A_helicopter_swaps_places_with_a_free_piece_above(string above, string expected)
    {
        game.Level($"""
            {above} b b
            he cw r
            cw r r
            """, goals: "helicopter 9");
        game.Tap(2, 0);
        game.Settle();

        Assert.Equal(expected, string.Join(' ', game.BoardText.Split('\n').Take(2).Select(row => row.Split(' ')[0])));
    }

    [Theory]
    [InlineData("uf")]
    [InlineData("cl")]
    public void A_piece_that_recovers_does_so_only_after_a_move_that_has_not_hit_it(string piece)
    {
        game.Level($"""
            {piece} r r g
            cw b b y
            """, more: "drops: p 1");
        game.Tap(1, 1);
        game.Settle();
        Assert.Equal(1, game.Piece(0, 1)!.layers);
        game.Tap(1, 0);
        game.Settle();
        Assert.Equal(2, game.Piece(0, 1)!.layers);
    }

    [Fact]
    public void An_expired_time_bomb_loses_the_level_even_if_all_goals_are_met()
    {
        game.Level("""
            tb/1 g y
            r r b
            """, goals: "cube red 2");
        game.Tap(0, 0);
        game.Settle();

        Assert.Equal(2, game.Goal(0).collected);
        game.Step(100);
        Assert.Equal((false, 4), (game.Status.goalsReached, PlayerDataManager.Instance.inventory.live.Value));
        Assert.Equal(["FailWindow"], Windows);
    }

    [Fact]
    public void A_board_without_a_pair_is_shuffled()
    {
        game.Level("""
            r b =g=
            b r [y]
            """, more: "drops: p 1");
        var cubes = new[] { game.Piece(0, 0)!, game.Piece(1, 0)!, game.Piece(0, 1)!, game.Piece(1, 1)! };
        var colours = cubes.Select(cube => cube.color).ToArray();
        Assert.True(game.Status.inputLocked);
        game.Step(58);
        Assert.All(cubes, cube => Assert.True(cube.falling));
        game.Step();                                         // one second in all
        Assert.All(cubes, cube => Assert.False(cube.falling));
        game.Settle();

        Assert.NotEqual("r b g\nb r y", game.BoardText);
        Assert.Equal(colours, cubes.Select(cube => cube.color));
        Assert.Equal(4, cubes.Select(cube => (cube.x, cube.y)).Distinct().Count());
        Assert.All(cubes, cube => Assert.InRange(cube.x, 46, 47));
        Assert.Equal((EColorType.green, EColorType.yellow), (game.Piece(2, 1)!.color, game.Piece(2, 0)!.color));
    }

    [Theory]
    [InlineData("r r b r", 1)]
    [InlineData("r b [r]", 2)]                               // no cube is removed, but one more can be moved
    public void A_board_is_shuffled_again_if_a_booster_leaves_no_pair(string row, int target)
    {
        game.Level(row, more: "drops: g 1");
        game.Settle();
        game.Status.lastShuffleMove = game.Status.movesUsed;
        game.Hit(target, 0);
        game.Settle();
        Assert.Contains("r r", game.BoardText);
    }

    /// <summary>A chained cube can't be tapped.</summary>
    [Theory]
    [InlineData("=r= =r= b g b g", true)]
    [InlineData("=r= r b g b g", false)]
    public void A_pair_prevents_a_shuffle_if_one_of_its_cubes_is_free(string row, bool isShuffled)
    {
        game.Level(row, goals: "cube orange 9");
        Assert.Equal(isShuffled, game.Status.inputLocked);
    }

    [Fact]
    public void A_board_that_cannot_be_shuffled_into_a_pair_stays_as_it_is()
    {
        game.Running.IsInsideEditor = true;
        game.Level("r b g y ro p", goals: "cube orange 9");
        game.Settle();
        var after = game.BoardText;
        game.Step(200);
        Assert.Equal(after, game.BoardText);
        Assert.Single(game.Lines, "仅在编辑器上输出，洗牌失败：10");       // number of tried arrangements
    }

    [Fact]
    public void The_board_scrolls_when_no_goal_item_is_visible()
    {
        game.Level("""
            o o
            y y
            b b
            g g
            r r
            """, goals: "balloon 1, cube purple 9", more: """
            drops: o 1
            below:
            p p
            p y
            y p
            ba p
            """);
        game.Settle();

        Assert.Equal("""
            r r
            p p
            p y
            y p
            ba p
            """, game.BoardText);
        Assert.Equal((1, 8), (game.Status.scrollCount, game.Status.presetDrops.Count));
        game.Tap(0, 4);                                      // pieces that scrolled out at the top drop in again, the lowest first
        game.Settle();
        Assert.StartsWith("g g", game.BoardText);
    }

    [Fact]
    public void The_last_move_can_win_the_level_with_an_item_that_scrolls_in()
    {
        game.Level("""
            o o
            y y
            b b
            g g
            ba r
            """, moves: 1, goals: "balloon 1, bear 1", more: """
            drops: o 1
            below:
            p p
            y y
            p p
            be p
            """);
        game.Tap(0, 1);
        game.Settle();
        Assert.True(game.Status.goalsReached);
    }
}
