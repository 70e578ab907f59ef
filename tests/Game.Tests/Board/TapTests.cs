namespace Cubegrove.Game.Tests.Board;

public sealed class TapTests : BoardTests
{
    [Fact]
    public void Tapping_a_group_removes_it_and_counts_it_for_the_goal()
    {
        game.Level("""
            r r b
            g r b
            """, moves: 5, goals: "cube red 3");
        game.Tap(0, 1);
        game.Settle();

        Assert.Equal((3, 1, 30), (game.Goal(0).collected, game.Status.movesUsed, game.Status.score));
    }

    /// <summary>The pieces of the selected group are drawn smaller.</summary>
    [Theory]
    [InlineData("r r b", InLevelBoosterKind.none, 2)]
    [InlineData("r r b", InLevelBoosterKind.hammer, null)]
    [InlineData("=r= r b", InLevelBoosterKind.none, null)]
    [InlineData("r b b", InLevelBoosterKind.none, null)]
    public void Holding_the_pointer_down_selects_the_group_that_a_tap_would_remove(string row, InLevelBoosterKind booster, int? size)
    {
        game.Level(row);
        game.Status.selectedBooster = booster;
        game.Screen.Pointer.Down(game.Board.GetCellOnStage(46, 78));
        game.Step();
        Assert.Equal(size, game.Board.PressedGroup?.Count);
    }

    /// <summary>Size of the tapped group, and the piece that it leaves.</summary>
    [Theory]
    [InlineData(1, EItemType.cube, 0)]
    [InlineData(4, EItemType.none, 1)]
    [InlineData(5, EItemType.rocket, 1)]
    [InlineData(6, EItemType.rocket, 1)]
    [InlineData(7, EItemType.bomb, 1)]
    [InlineData(8, EItemType.bomb, 1)]
    [InlineData(9, EItemType.colorBall, 1)]
    public void A_large_group_leaves_a_special_piece_on_the_tapped_cell(int count, EItemType left, int moves)
    {
        game.Level(string.Join(' ', Enumerable.Repeat("r", count)) + " b g");
        game.Tap(count / 2, 0);

        Assert.Equal((left, moves), (game.Piece(count / 2, 0)?.type ?? EItemType.none, game.Status.movesUsed));
        if (left == EItemType.colorBall) Assert.Equal(EColorType.red, game.Piece(count / 2, 0)!.color);
    }

    [Fact]
    public void A_quick_tap_after_the_last_move_does_nothing()
    {
        game.Level("r r b g g", moves: 1);
        game.Tap(0, 0);
        game.Tap(4, 0);

        Assert.Equal((1, EItemType.cube), (game.Status.movesUsed, game.Piece(4, 0)?.type));
    }

    [Fact]
    public void Chained_cubes_count_for_the_group_but_stay_on_the_board()
    {
        game.Level("r ==r== r ==r== r", goals: "cube red 9, cube blue 1");
        game.Tap(0, 0);

        Assert.Equal((1, 1), (game.Cell(1, 0).chains, game.Cell(3, 0).chains));
        Assert.Equal(
            (EItemType.rocket, EItemType.cube, EItemType.cube),
            (game.Piece(0, 0)!.type, game.Piece(1, 0)!.type, game.Piece(3, 0)!.type));
        Assert.Equal((5, 30), (game.Goal(0).collected, game.Status.score));
    }

    [Fact]
    public void The_special_piece_hint_waits_until_all_cubes_of_a_group_have_landed()
    {
        game.Level("_ r r r r r g b b _", more: "above:\nr . . . . . . . . b");
        int Hint(int x) => game.Piece(x, 0)!.groupSize;
        var falling = game.Piece(0, 0)!;

        Assert.Equal((0, 3), (Hint(1), Hint(7)));
        Assert.Null(game.Board.GetGroupOfPiece(falling.index));
        Assert.Equal(5, game.Board.GetGroupOfPiece(game.Piece(1, 0)!.index)!.Count);
        game.Settle();
        Assert.Equal((6, 6), (Hint(0), Hint(1)));
    }

    [Theory]
    [InlineData("=r= r")]                                    // chains
    [InlineData("[r] r")]
    [InlineData("\"r\" r")]
    [InlineData("%r% r")]
    [InlineData("bx r")]
    [InlineData("_ r")]
    public void Tapping_a_covered_cube_an_obstacle_or_an_empty_cell_is_not_a_move(string row)
    {
        game.Level(row, more: "drops: b 1");
        game.Status.inputLocked = row[0] == '_';             // otherwise the empty cell is filled at once
        game.Step();
        game.Status.inputLocked = false;
        game.Tap(0, 0);

        Assert.Equal(0, game.Status.movesUsed);
        Assert.Equal(EColorType.red, game.Piece(1, 0)!.color);
    }

    [Fact]
    public void Adjacent_special_pieces_are_activated_together()
    {
        game.Level("""
            r g r g r
            g r bo g r
            r ro- cbr r g
            """);
        game.Tap(1, 0);
        game.Settle();

        Assert.Equal(1, game.Status.movesUsed);
        Assert.True(game.Status.score >= 400);               // the points of all three and of the pieces they removed
    }

    [Fact]
    public void The_hammer_costs_no_move_and_stays_selected_until_it_hits()
    {
        game.Level("r be b b\nr . b b", more: "drops: y 1");
        game.Status.selectedBooster = InLevelBoosterKind.hammer;
        game.Tap(1, 0);
        game.Tap(1, 1);                                      // nothing can hurt a bear
        Assert.Equal(InLevelBoosterKind.hammer, game.Status.selectedBooster);
        game.Tap(0, 0);

        Assert.Equal((InLevelBoosterKind.none, 1, 0), (game.Status.selectedBooster, game.Status.hammerUses, game.Status.movesUsed));
    }

    [Fact]
    public void The_ferris_wheel_removes_all_cubes_of_one_colour()
    {
        game.Level("""
            r b r
            g r r
            """, goals: "cube red 9, cube blue 9", more: "drops: y 1");
        game.Status.selectedBooster = InLevelBoosterKind.ferrisWheel;
        game.Tap(0, 1);
        game.Settle();

        Assert.Equal((4, 0, 0), (game.Goal(0).collected, game.Goal(1).collected, game.Status.movesUsed));
    }
}
