namespace Cubegrove.Game.Tests.Board;

public sealed class ObstacleTests : BoardTests
{
    [Fact]
    public void An_ice_breaker_unlocks_its_track_cell_by_cell()
    {
        StartLevelWithIceBreaker();
        game.Hit(0, 3);
        game.Step(20);
        Assert.Equal([1, 1, 1, 1], Locks);
        game.Step(2);
        Assert.Equal([0, 1, 1, 1], Locks);
        game.Step(38);
        game.Hit(0, 3);
        game.Step(60);
        game.Hit(0, 3);
        game.Step(50);
        Assert.Equal((0, 1), (game.Goal(0).collected, Locks[3]));
        game.Step(2);
        Assert.Equal((1, 0), (game.Goal(0).collected, Locks[3]));
        game.Settle();
        Assert.All(Enumerable.Range(0, 4), row => Assert.Equal(EItemType.cube, game.Piece(0, row)?.type));
    }

    [Fact]
    public void An_ice_breaker_unlocks_every_cell_during_a_long_step()
    {
        StartLevelWithIceBreaker();
        for (var hit = 0; hit < 3; hit++)
        {
            game.Hit(0, 3);
            game.Step(11);
        }
        game.Running.Step(1);
        game.Running.Step(1);
        Assert.Equal([0, 0, 0, 0], Locks);
    }

    [Fact]
    public void An_ice_breaker_without_a_track_is_removed_by_the_first_hit()
    {
        game.Level("r b i>0 b", goals: "ice_breaker_up 9", more: "drops: p 1");
        game.Hit(2, 0);
        game.Settle();
        Assert.Equal((1, 0, EItemType.cube), (game.Goal(0).collected, game.Cell(2, 0).lockB, game.Piece(2, 0)?.type));
    }

    void StartLevelWithIceBreaker() => game.Level("""
        y b
        i^3 r
        _ b
        _ r
        _ b
        """, goals: "ice_breaker_up 2", more: "drops: p 1");

    int[] Locks => [.. Enumerable.Range(0, 4).Select(row => game.Cell(0, row).lockB)];

    /// <summary>Both need some time to disappear after the last move.</summary>
    [Theory]
    [InlineData("ice_breaker_up 1", """
        r r    b
        _ i>1 cw
        """)]
    [InlineData("cementWall 9", """
        cw1 y b
        cw1 b y
        cw1 y b
        cw1 b y
        cw1 y b
        cw1 b y
        cw1 y b
        cw1 g g
        cw1 b y
        """)]
    public void An_ice_breaker_or_a_wall_that_the_last_move_destroys_can_win_the_level(string goals, string board)
    {
        game.Level(board, moves: 1, goals: goals, more: "drops: p 1, y 1, b 1");
        game.Tap(1, 1);
        game.Settle();
        Assert.Equal((game.Goal(0).required, true), (game.Goal(0).collected, game.Status.goalsReached));
    }

    [Fact]
    public void Curtains_open_when_the_last_collected_item_has_landed()
    {
        game.Level("""
            b b b y cw1
            b g b y cw1
            r r bo y g
            """, more: "drops: p 1\ncurtains: 2x2 at 3 1, cube red 2");
        GamePlay.OpenOverlayLayers();
        game.Tap(0, 0);
        game.Step(12);
        Assert.Equal((2, 1), (game.Board.subGoalGroups[0]!.goals[0].collected, game.Cell(4, 1).curtain));
        game.Tap(2, 0);                                      // the bomb reaches one of the two covered columns
        game.Step(20);
        Assert.Equal((EItemType.cube, 1), (game.Piece(3, 1)!.type, game.Piece(4, 1)!.layers));
        game.Settle();
        Assert.Equal(0, game.Cell(4, 1).curtain);

        game.Hit(4, 1);                                      // the uncovered wall pieces are connected now
        game.Step(10);
        Assert.NotEqual(EItemType.cementWall, game.Piece(4, 2)?.type);
    }

    [Fact]
    public void An_emptied_reactor_clears_the_board()
    {
        game.Level("""
            _ _ _ r bx3
            _ _ _ b g
            nd _ _ y y
            """, goals: "nuclear_device 8", more: "drops: p 1, o 1");
        for (var hit = 0; hit < 8; hit++)
        {
            game.Hit(1, 1);
            game.Step(12);
        }
        Assert.Equal((8, 1), (game.Goal(0).collected, game.Status.busyCount));
        game.Step(60);
        game.Step(60);
        Assert.Equal((0, 2), (game.Status.busyCount, game.Piece(4, 2)!.layers));
    }

    [Fact]
    public void A_grass_generator_adds_grass_to_its_column_and_to_the_goal()
    {
        game.Level("""
            "r" b
            gg y
            b  r
            """, goals: "grass 1", more: "drops: p 1");
        game.Hit(0, 1);
        game.Settle();
        Assert.Equal(
            (3, "1 1 1"),
            (game.Goal(0).required, string.Join(' ', Enumerable.Range(0, 3).Select(row => game.Cell(0, row).grass))));
    }

    [Fact]
    public void Destroying_the_last_grass_generator_does_not_win_the_level_because_of_the_new_grass()
    {
        game.Level("""
            bx b
            gg y
            r  r
            """, goals: "grass_generator 1, grass 0", more: "drops: p 1");
        game.Hit(0, 1);                                      // by the hammer, for example
        game.Settle();
        Assert.Equal((1, 3, false), (game.Goal(0).collected, game.Goal(1).required, game.Status.goalsReached));
    }

    [Fact]
    public void A_full_tub_sprays_bubbles_and_adds_them_to_the_goal()
    {
        game.Level("""
            _ _ r bx
            b2 _ b (y)
            g y g c<
            """, goals: "bubble 1", more: "drops: p 1");
        GamePlay.OpenOverlayLayers();
        for (var hit = 0; hit < 5; hit++)
        {
            game.Hit(0, 1);
            game.Step(12);
        }
        game.Settle();
        Assert.Equal(1 + 9, game.Goal(0).required);          // four cells of its own, three below, two beside
    }

    [Theory]
    [InlineData("c>", 1)]
    [InlineData("ov", 0)]                                    // is removed when its cakes are collected
    [InlineData("bx", 0)]
    public void A_bubble_bursts_if_no_cube_can_ever_fall_into_it(string above, int collected)
    {
        game.Level($"""
            r {above} r r
            b (_) g b
            """, goals: "bubble 1, cake 1");
        game.Settle();
        Assert.Equal((collected, 1 - collected), (game.Goal(0).collected, game.Cell(1, 0).bubble));
    }
}
