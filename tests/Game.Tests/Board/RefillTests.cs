namespace Cubegrove.Game.Tests.Board;

public sealed class RefillTests : BoardTests
{
    /// <summary>A roll of 0 also selects the first entry, so "r 3, b 7" gives red in 4 of 11 cases instead of 3 of 10.</summary>
    [Theory]
    [InlineData("r 3, b 7", 0, 0, 40_000)]
    [InlineData("r 3, b 7, y 1, g 99", 3, 0, 36_667)]        // while warming up, the first three entries are equally likely
    [InlineData("r 3, b 7, y 1, g 99", 3, 3, 36_667)]
    [InlineData("r 3, b 7, y 1, g 99", 3, 4, 3_964)]
    public void Dropped_pieces_follow_the_weights_of_the_drop_table(string drops, int warmUp, int movesUsed, int reds)
    {
        game.Level("g g", more: $"drops: {drops}\nwarmup: {warmUp}");
        game.Status.movesUsed = movesUsed;
        var count = Enumerable.Range(0, 110_000).Count(_ => game.Board.PickDropEntry(cubesOnly: false).color == EColorType.red);

        Assert.InRange(count, reds - 800, reds + 800);
    }

    [Fact]
    public void Pieces_placed_above_the_board_drop_first_from_the_lowest_up()
    {
        game.Level("""
            b b
            r g
            r b
            """, more: """
            drops: y 1
            above:
            . ba
            . ng
            """);
        Assert.Equal(2, game.Status.presetDrops.Count);
        game.Tap(1, 2);
        game.Settle();
        Assert.Equal("y ng\nr g\nr b", game.BoardText);
        game.Hit(1, 0);
        game.Settle();
        Assert.Equal("y ba\nr ng\nr g", game.BoardText);
        game.Hit(1, 0);
        game.Settle();
        Assert.Equal("y y\nr ba\nr ng", game.BoardText);
    }

    [Fact]
    public void Empty_cells_above_the_board_drop_nothing()
    {
        game.Level("r b\ny y", more: "drops: g 1\nabove:\n_ b");
        game.Hit(0, 0);
        game.Hit(1, 0);
        game.Settle();

        Assert.Equal("g b\nr b", game.BoardText);
    }

    /// <summary>Pieces below a teleport entry don't fall, but a pig may jump there.</summary>
    [Fact]
    public void A_piece_that_moves_below_a_teleport_entry_stays_there()
    {
        game.Level("""
            r     b       b
            y@in1 g       r
            p     mp@out1 g
            b     r       y
            """, more: "drops: r 1, y 1, b 1, g 1, p 1, o 1");
        for (var moves = 0; moves < 10; moves++)
        {
            game.Status.movesUsed++;
            game.Settle();
            game.Hit(1, 0);                                  // the end of the path that leads through the teleport
            game.Settle();
            foreach (var piece in game.Board.pieces)
                Assert.Equal(piece.x * GamePlay.Scale_X, game.Board.ElementOf(piece)!.Position.X, tolerance: .001f);
        }
    }

    /// <summary>Cells to fall, and the steps that a cube needs for them.</summary>
    [Theory]
    [InlineData(1, 7)]
    [InlineData(2, 11)]
    [InlineData(3, 15)]
    [InlineData(5, 21)]
    [InlineData(8, 28)]
    public void A_falling_piece_accelerates(int cells, int steps)
    {
        game.Level("r r\n" + string.Concat(Enumerable.Repeat("bx1 bx1\n", cells)) + "cw cw", more: "drops: b 1");
        var cube = game.Piece(0, cells + 1)!;
        for (var y = 1; y <= cells; y++) game.Hit(0, y);

        var taken = 0;
        do game.Step(); while (++taken < 100 && (cube.falling || taken == 1));
        Assert.InRange(taken, steps - 1, steps + 1);
        Assert.Equal((0, 1), (cube.x - 46, cube.y - 78));
        Assert.Equal(cube.y * GamePlay.Scale_Y, game.Board.ElementOf(cube)!.Position.Y);
    }

    /// <summary>A longer fall ends in a higher bounce.</summary>
    [Theory]
    [InlineData(1, 11, .039f)]
    [InlineData(9, 33, .19f)]                                // from above the board
    public void A_piece_bounces_when_it_lands(int cells, int steps, float height)
    {
        game.Level(string.Concat(Enumerable.Repeat("bx1 g g\n", cells)) + "cw cw cw", more: "drops: b 1");
        for (var y = 1; y <= cells; y++) game.Hit(0, y);
        game.Step();
        var cube = game.Piece(0, 1)!;

        var taken = 0;
        for (; cube.falling && taken < 100; taken++) game.Step();
        var highest = 0f;
        for (var i = 0; i < 30; i++)
        {
            game.Step();
            highest = MathF.Max(highest, game.Board.ElementOf(cube)!.Children[0].Position.Y);
        }
        Assert.InRange(taken, steps - 1, steps + 1);
        Assert.Equal(height, highest, tolerance: .001f);
    }

    [Fact]
    public void A_falling_piece_stops_on_its_cell_at_a_low_frame_rate()
    {
        game.Level("r r\n" + string.Concat(Enumerable.Repeat("bx1 bx1\n", 8)) + "cw cw", more: "drops: b 1");
        var cube = game.Piece(0, 9)!;
        for (var y = 1; y <= 8; y++) game.Hit(0, y);
        for (var i = 0; i < 20; i++) game.Running.Step(.1);

        Assert.False(cube.falling);
        Assert.Equal(79 * GamePlay.Scale_Y, game.Board.ElementOf(cube)!.Position.Y);
    }

    [Theory]
    [InlineData("=bx=")]
    [InlineData("[r]")]
    [InlineData("bx")]
    public void A_fixed_piece_does_not_fall_and_supports_the_pieces_above(string held)
    {
        game.Level($"""
            g b
            {held} b
            bx1 y
            """, more: "drops: b 1");
        var before = game.Piece(0, 1);
        game.Hit(0, 0);
        game.Settle();

        Assert.Same(before, game.Piece(0, 1));
        Assert.Null(game.Piece(0, 0));
    }

    [Fact]
    public void A_piece_that_falls_into_a_teleport_comes_out_of_its_exit()
    {
        game.Level("""
            r y y
            b@in1 g g
            . . .
            b bx1@out1 g
            """, more: "drops: p 1");
        game.Hit(1, 0);
        game.Settle();

        Assert.Equal("""
            p y y
            r g g
            . . .
            b b g
            """, game.BoardText);
        Assert.Equal(
            (47 * GamePlay.Scale_X, 78 * GamePlay.Scale_Y),
            (game.Board.ElementOf(game.Piece(1, 0)!)!.Position.X, game.Board.ElementOf(game.Piece(1, 0)!)!.Position.Y));
    }

    [Theory]
    [InlineData(5, "r 1", 1)]
    [InlineData(6, "r 1", 0)]
    [InlineData(5, "r 1, ba 1", 0)]                          // the drop table has balloons
    [InlineData(5, "r 1", 0, "l>")]                          // a launcher makes balloons
    [InlineData(5, "r 1", 0, "b", 5)]                        // all that are needed are on the board
    public void Missing_goal_items_are_added_to_the_drops(
        int balloons, string drops, int expected, string beside = "b", int needed = 10)
    {
        game.Level(string.Join(' ', Enumerable.Repeat("ba", balloons)) + $" b {beside}", goals: $"balloon {needed}", more: $"drops: {drops}");

        Assert.Equal(expected, game.Board.PickGoalDrops(cubes: 40, queued: 0).Count);
        Assert.Empty(game.Board.PickGoalDrops(cubes: 40, queued: 1));
    }
}
