namespace Cubegrove.Game.Tests.Board;

/// <summary>Effects of special pieces, checked step by step. One second has 60 steps.</summary>
public sealed class ActivationTests : BoardTests
{
    const string NineByNine = """
        r b r b r b r b r
        b r b r b r b r b
        r b r b r b r b r
        b r b r b r b r b
        r b r b r b r b r
        b r b r b r b r b
        r b r b r b r b r
        b r b r b r b r g
        r b r b r b r b g
        """;                                                 // the pair in the last column prevents a shuffle

    /// <summary><see cref="NineByNine"/> with some of its pieces replaced.</summary>
    static string With(params (int X, int Y, string Piece)[] pieces)
    {
        var rows = NineByNine.Split('\n').Select(row => row.Split(' ')).ToArray();
        foreach (var (x, y, piece) in pieces) rows[8 - y][x] = piece;
        return string.Join('\n', rows.Select(row => string.Join(' ', row)));
    }

    int EmptyCells() => 81 - Enumerable.Range(0, 81).Count(cell => game.Piece(cell % 9, cell / 9) != null);

    [Fact]
    public void A_rocket_clears_its_row_cell_by_cell_and_locks_it_meanwhile()
    {
        game.Level(With((0, 4, "ro-")));
        game.Tap(0, 4);
        var hitAt = new int[9];
        for (var step = 1; step <= 25; step++)
        {
            Assert.Equal(1, game.Cell(8, 4).lockA);
            game.Step();
            for (var x = 1; x < 9; x++)
                if (hitAt[x] == 0 && game.Piece(x, 4) == null) hitAt[x] = step;
        }

        Assert.Equal([0, 2, 5, 8, 10, 13, 16, 19, 22], hitAt);
        Assert.Equal(0, game.Cell(8, 4).lockA);              // unlocked: pieces may fall into the row again

        var flown = new List<int>();                         // each missile is removed a second after it has left the board
        for (var step = 26; flown.Count < 2 && step < 200; step++)
        {
            game.Step();
            if (game.Board.All<RocketMissile>().Count() < 2 - flown.Count) flown.Add(step + 1 - 60);
        }
        Assert.Equal([2, 25], flown);
        game.Settle();
        Assert.Equal(0, EmptyCells());
    }

    [Fact]
    public void A_rocket_skips_no_cell_at_a_low_frame_rate()
    {
        game.Level("""
            je4 je4 je4 ro- je4 je4 je4 je4
            g   g   b   b   g   g   b   b
            """, goals: "jelly 9");
        game.Tap(3, 1);
        for (var i = 0; i < 20; i++) game.Running.Step(.1);

        Assert.All([0, 1, 2, 4, 5, 6, 7], x => Assert.Equal(3, game.Piece(x, 1)!.layers));
    }

    [Fact]
    public void A_bomb_clears_nine_cells_at_once_and_locks_them_for_a_moment()
    {
        game.Level(With((4, 4, "bo"), (3, 3, "[[r]]")));
        game.Tap(4, 4);
        game.Step(5);
        Assert.Equal(1, EmptyCells());                       // the bomb itself
        game.Step();
        Assert.Equal((8, 1), (EmptyCells(), game.Cell(3, 3).cage));
        game.Step(17);
        Assert.Equal((8, 1), (EmptyCells(), game.Cell(4, 5).lockA));
        game.Step();
        Assert.Equal(0, game.Cell(4, 5).lockA);
    }

    [Fact]
    public void A_special_piece_hit_by_a_blast_fires_without_combining()
    {
        game.Level(With((4, 4, "bo"), (6, 6, "ro-"), (5, 5, "ro|"), (6, 5, "cbr")));
        game.Tap(4, 4);
        game.Step(7);

        Assert.Null(game.Piece(5, 5));
        Assert.NotNull(game.Piece(6, 5));
    }

    [Fact]
    public void A_rocket_and_a_bomb_clear_three_rows_and_three_columns()
    {
        game.Level(With((4, 4, "ro-"), (4, 5, "ro|"), (5, 4, "bo")));
        game.Tap(4, 4);
        int Missiles() => game.Board.All<RocketMissile>().Count();

        game.Step(94);                                       // 1.567 s
        Assert.Equal(0, Missiles());
        game.Step();
        Assert.Equal(6, Missiles());
        game.Step(3);
        Assert.Equal(12, Missiles());
        Assert.True(game.Status.inputLocked);
        game.Step(4);                                        // 1.7 s
        Assert.False(game.Status.inputLocked);
        game.Step(8);
        Assert.Equal(45, EmptyCells());
    }

    [Theory]
    [InlineData("cbr", "g")]
    [InlineData("cbr", "ro|")]
    [InlineData("cbr", "cbb")]
    [InlineData("ro|", "bo")]
    [InlineData("bo", "bo")]
    public void Something_is_visible_in_every_frame_from_the_tap_to_the_blast(string tapped, string beside)
    {
        game.Level(With((4, 4, tapped), (4, 5, beside)));
        var cell = game.Cell(4, 4);
        var place = game.Board.GetCellOnStage(cell.x, cell.y);
        game.Tap(4, 4);
        string[] pieces = ["ball", "bomb", "rocket"];
        for (var step = 1; step <= 40; step++, game.Step())
            Assert.Contains(
                game.Board.Visible<Sprite>(),
                sprite => pieces.Any(sprite.Image.Contains) && (sprite.OnStage - place).Length() < 30);
    }

    [Fact]
    public void Two_bombs_clear_forty_nine_cells_at_once()
    {
        game.Level(With((4, 4, "bo"), (4, 5, "bo")));
        game.Tap(4, 4);
        game.Step(67);                                       // 1.133 s
        Assert.Equal(2, EmptyCells());
        game.Step();
        Assert.Equal(49, EmptyCells());
    }

    [Fact]
    public void Two_colour_balls_clear_the_board_in_rings()
    {
        game.Level(With((4, 4, "cbr"), (4, 5, "cbb"), (7, 4, "[[r]]"), (0, 0, "r")), more: "curtains: 2x2 at 0 0, cube red 9");
        game.Tap(4, 4);
        game.Step(137);                                      // 2.3 s
        Assert.Equal(2, EmptyCells());
        foreach (var cells in (int[])[2, 9, 25, 44])         // less than one, two, three and four cells away; one piece is caged
        {
            game.Step();
            Assert.Equal(cells, EmptyCells());
            game.Step(2);
            Assert.Equal(cells, EmptyCells());
        }
        game.Step(30);
        Assert.Equal(1, game.Cell(7, 4).cage);
        Assert.All([(0, 0), (0, 1), (1, 0), (1, 1)], cell => Assert.NotNull(game.Piece(cell.Item1, cell.Item2)));
    }

    [Theory]
    [InlineData("b", EItemType.none, 0)]
    [InlineData("ro-", EItemType.rocket, 41)]                // cubes of its colour become rockets, which then fire
    [InlineData("bo", EItemType.bomb, 41)]
    public void A_colour_ball_clears_its_colour_or_turns_it_into_the_combined_piece(string beside, EItemType becomes, int specials)
    {
        game.Level(With((4, 4, "cbr"), (4, 5, beside)), goals: "cube red 99");
        game.Tap(4, 4);
        var most = 0;
        for (var i = 0; i < 60 * 5; i++)
        {
            game.Step();
            most = Math.Max(most, game.Board.CountPiecesOfType(becomes, includeMoving: true));
        }
        game.Settle();

        Assert.Equal((true, specials), (game.Goal(0).collected >= 39, most));
    }

    [Fact]
    public void Bombs_made_by_a_colour_ball_with_rocket_and_bomb_explode_one_after_another()
    {
        (int X, int Y)[] greens = [(0, 8), (4, 8), (8, 8), (0, 4), (8, 4)];
        var greenCubes = greens.Select(static place => (place.X, place.Y, "g"));
        game.Level(
            With([(3, 0, "ro-"), (4, 0, "bo"), (5, 0, "cbg"), (8, 0, "r"), (8, 1, "r"), .. greenCubes]),
            more: "drops: y 1, p 1");
        game.Tap(3, 0);
        game.StepUntil(() => greens.All(place => game.Piece(place.X, place.Y)?.type == EItemType.bomb));

        var (goneAt, step) = (new Dictionary<(int, int), int>(), 0);
        game.StepUntil(() =>
        {
            step++;
            foreach (var place in greens)
                if (game.Piece(place.X, place.Y)?.type != EItemType.bomb) goneAt.TryAdd(place, step);
            return goneAt.Count == greens.Length;
        });
        Assert.Equal(greens, goneAt.Keys);
        Assert.All(greens.Zip(greens.Skip(1)), pair => Assert.InRange(goneAt[pair.Second] - goneAt[pair.First], 20, 22));      // 0.35 s
    }

    [Fact]
    public void A_level_is_won_only_after_the_last_rocket_of_a_colour_ball()
    {
        game.Level(With((4, 4, "cbg"), (4, 3, "ro-"), (1, 8, "g"), (0, 4, "g")), goals: "cube green 4", more: "drops: y 1, p 1");
        GamePlay.OpenOverlayLayers();
        game.Tap(4, 4);
        game.StepUntil(() => game.Goal(0).collected == 4);
        game.StepUntil(() =>
        {
            Assert.DoesNotContain(nameof(EndRocketWindow), Windows);
            return game.Board.CountPiecesOfType(EItemType.rocket, includeMoving: true) == 0;
        });
        game.WaitFor(nameof(EndRocketWindow));
    }

    [Theory]
    [InlineData("ro-", "b")]
    [InlineData("ro-", "ro|")]
    [InlineData("bo", "b")]
    [InlineData("bo", "bo")]
    [InlineData("bo", "ro|")]
    [InlineData("cbr", "b")]
    [InlineData("cbr", "bo")]
    [InlineData("cbr", "ro|")]
    [InlineData("cbr", "cbb")]
    [InlineData("b", "b", InLevelBoosterKind.rocket_cross)]
    [InlineData("b", "b", InLevelBoosterKind.ferrisWheel)]
    public void Every_activation_unlocks_the_board_when_it_ends(
        string tapped, string beside, InLevelBoosterKind booster = InLevelBoosterKind.none)
    {
        game.Level(With((0, 4, tapped), (1, 4, beside)));
        game.Status.selectedBooster = booster;
        game.Tap(0, 4);
        Assert.False(game.Board.IsAtRest);
        game.Settle();

        Assert.Equal(
            (0, 0, 0, false),
            (game.Status.busyCount, game.Status.settleHoldCount, game.Status.doubleColorBallEffects, game.Status.inputLocked));
        Assert.Equal(0, EmptyCells());
        game.Step(60 * 4);
        Assert.Empty(game.Board.All<Activation>());
        Assert.DoesNotContain(game.Lines, static line => line.StartsWith("There is no"));       // names a missing effect or picture
    }

    [Fact]
    public void Rocket_missiles_of_other_effects_clear_their_line()
    {
        game.Level(NineByNine);
        game.Board.AddBusy();
        game.Board.mContent.Add(
            new AcceleratingRocketMissile(EDir.down, GamePlay.CentreOf(46 + 2, 78 + 6)),
            new RocketTrailEffect(EDir.right, GamePlay.CentreOf(46, 78 + 4)));
        game.Step(31);
        Assert.Equal((15, 1), (EmptyCells(), game.Status.busyCount));
        game.Step(5);
        Assert.Equal(0, game.Status.busyCount);
    }

    [Theory]
    [InlineData(EDir.up, "3,0 1,1 2,2 1,4 3,5")]
    [InlineData(EDir.right, "1,4 1,1 2,2 3,5 3,0")]
    [InlineData(EDir.down, "3,5 1,4 2,2 1,1 3,0")]
    [InlineData(EDir.left, "3,5 3,0 2,2 1,4 1,1")]
    public void SortPiecesByDirection_sorts_along_the_direction(EDir direction, string expected)
    {
        List<BoardPieceInfo> pieces =
        [
            new() { x = 3, y = 0 },
            new() { x = 1, y = 4 },
            new() { x = 3, y = 5 },
            new() { x = 2, y = 2 },
            new() { x = 1, y = 1 },
        ];
        ColorBallBlastEffect.SortPiecesByDirection(pieces, direction);

        Assert.Equal(expected, string.Join(' ', pieces.Select(piece => $"{piece.x},{piece.y}")));
    }
}
