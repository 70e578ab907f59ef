namespace Cubegrove.Game.Tests.Board;

public class LevelTextTests
{
    static LevelCellData At(LevelData level, int x, int y) => level.cells.Single(cell => (cell.x, cell.y) == (x, y));

    /// <summary>Asserts that writing the level as text and parsing it again keeps it unchanged.</summary>
    static void AssertWritten(LevelData level) =>
        Assert.Equal(LevelFile.Write(level), LevelFile.Write(LevelText.Parse(LevelText.Write(level))));

    [Fact]
    public void Rows_of_text_are_parsed_into_a_board()
    {
        var level = LevelText.Parse("""
            moves: 5
            goals: cube red 3, box 2
            drops: r 100, bo 7

            r r bx2
            g . _
            """);

        Assert.Equal("cube,red,3,\nbox,none,2,\n", level.goalsText);
        Assert.Equal("cube,red,1,100,\nbomb,none,1,7,\n", level.dropText);
        Assert.Equal([(46, 78), (46, 79), (47, 79), (48, 78), (48, 79)], level.cells.Select(cell => (cell.x, cell.y)));
        Assert.Equal((EItemType.cube, EColorType.green), (At(level, 46, 78).itemType, At(level, 46, 78).color));
        Assert.Equal((EItemType.box, 2), (At(level, 48, 79).itemType, At(level, 48, 79).layers));
        Assert.Equal(EItemType.none, At(level, 48, 78).itemType);
    }

    [Fact]
    public void A_level_can_inherit_from_another_and_override_some_lines()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var easier = Write("hard_3", "like: hard\nmoves: 9");
            Write("hard", "moves: 5\ngoals: cube red 3\nr r tbr/4");

            var level = LevelText.Read(easier);

            Assert.Equal((9, "cube,red,3,\n", 3), (level.moves, level.goalsText, level.cells.Count));
            Assert.Equal(8, level.cells[2].counter);         // otherwise the bomb would explode before the added moves
            Assert.Throws<FormatException>(() => LevelText.Read(Write("endless", "like: endless")));

            Write("hard", "moves: 5\ngoals: cub red 3\nr r");
            var error = Assert.Throws<FormatException>(() => LevelText.Read(easier));
            Assert.StartsWith($"{easier}(1): ", error.Message, StringComparison.Ordinal);
        }
        finally { folder.Delete(recursive: true); }

        string Write(string name, string text)
        {
            var file = Path.Join(folder.FullName, $"{name}.txt");
            File.WriteAllText(file, text);
            return file;
        }
    }

    /// <summary>Properties that the text doesn't contain have the default value of the kind of piece.</summary>
    public static TheoryData<string, LevelCellData> Cells => new()
    {
        { "*", new() { itemType = EItemType.cube, color = EColorType.autoMax } },
        { "[[r]]", new() { itemType = EItemType.cube, color = EColorType.red, cage = 2 } },
        { "(=o=)", new() { itemType = EItemType.cube, color = EColorType.orange, bubble = 1, chains = 1 } },
        { "\"%_%\"", new() { grass = 1, chainNet = 1 } },
        { "y@out15", new() { itemType = EItemType.cube, color = EColorType.yellow, teleportMark = TeleportMark.out_15 } },
        { "ro", new() { itemType = EItemType.rocket, rocketType = ERocketType.randomDir } },
        { "ro-", new() { itemType = EItemType.rocket } },
        { "ro|", new() { itemType = EItemType.rocket, rocketType = ERocketType.vertical } },
        { "cbp", new() { itemType = EItemType.colorBall, color = EColorType.purple } },
        { "jeb", new() { itemType = EItemType.jelly, color = EColorType.blue, layers = 4 } },
        { "tbr/12", new() { itemType = EItemType.timeBomb, color = EColorType.red, counter = 12 } },
        { "cov", new() { itemType = EItemType.compass, direction = EDir.down } },
        { "pex", new() { itemType = EItemType.penguin, openState = EOpenStatus.close } },
        { "l<", new() { itemType = EItemType.balloonLauncher_left } },
        { "i<0", new() { itemType = EItemType.ice_breaker_left, layers = 0 } },
        { "[bxr]@in1", new() { itemType = EItemType.box, color = EColorType.red, cage = 1, teleportMark = TeleportMark.in_1 } },
    };

    [Theory, MemberData(nameof(Cells), DisableDiscoveryEnumeration = true)]
    public void The_text_of_a_cell_holds_all_its_properties(string text, LevelCellData expected)
    {
        var level = LevelText.Parse($"moves: 1\ngoals: cube red 1\nat: 50 60\n{text} _@out1");
        (expected.x, expected.y) = (50, 60);

        Assert.Equivalent(expected, At(level, 50, 60), strict: true);
        AssertWritten(level);
    }

    [Fact]
    public void A_large_piece_covers_empty_cells()
    {
        var level = LevelText.Parse("moves: 1\ngoals: bear 1\n_ _ r\nbe#2 _ r");

        Assert.Equal((EItemType.bear, 2), (At(level, 46, 78).itemType, At(level, 46, 78).size));
    }

    [Fact]
    public void A_level_can_have_hidden_rows_above_and_below_the_board()
    {
        var level = LevelText.Parse("""
            moves: none
            score: 700
            warmup: 2
            goals: gold_element 0
            curtains: 2x1 at 0 1, cube red 5, box 1
            above:
            b .
            y g
            board:
            r r
            r r
            below:
            _ _
            """);

        Assert.Equal([(46, 77, 0), (46, 78, 1), (46, 79, 1), (46, 80, 0), (46, 81, 0), (47, 77, 0), (47, 78, 1), (47, 79, 1), (47, 80, 0)],
            level.cells.Select(cell => (cell.x, cell.y, (int)cell.visible)));
        Assert.Equal((EColorType.blue, EColorType.yellow), (At(level, 46, 81).color, At(level, 46, 80).color));
        Assert.Equal((0, 700, 2), (level.moves, level.score3, level.warmUpMoves));
        var curtains = Assert.Single(level.curtains);
        Assert.Equal((46, 79, 2, 1, 2), (curtains.x, curtains.y, curtains.width, curtains.height, curtains.goals.Count));
        AssertWritten(level);
    }

    [Theory]
    [InlineData(4, "No piece is called \"xq\"", "r r", "r xq")]
    [InlineData(4, "row has 1 cells", "r r", "r")]
    [InlineData(4, "no room for the whole soda", "_ _", "_ so")]
    [InlineData(3, "Two pieces", "_ r", "so _")]
    [InlineData(3, "no exit", "r@in2 r")]
    [InlineData(3, "no teleport", "r@in16 r")]
    [InlineData(3, "Unknown property", "bx? r")]
    [InlineData(3, "up to 255", "bx256 r")]
    [InlineData(3, "No kind of piece is called \"cubes\"", "goals: cubes red 3")]
    [InlineData(3, "No colour is called \"rde\"", "goals: cube rde 3")]
    [InlineData(3, "\"x\" is no number", "goals: cube red x")]
    [InlineData(4, "A drop is", "r r", "drops: r")]
    [InlineData(3, "needs a colour", "drops: r 5, * 5")]
    [InlineData(3, "There is no setting \"move:\"", "move: 3")]
    [InlineData(3, "where no cell is", "r r", "curtains: 3x1 at 0 0, cube red 1")]
    [InlineData(null, "no visible cell")]                  // a mistake of the whole level
    public void A_parse_error_names_its_line_and_reason(int? line, string reason, params string[] lines)
    {
        var text = $"moves: 5\ngoals: cube red 1\n{string.Join('\n', lines)}";
        var error = Assert.Throws<FormatException>(() => LevelText.Parse(text, "new.txt"));

        Assert.StartsWith($"new.txt{(line == null ? "" : $"({line})")}: error LEVEL: ", error.Message);
        Assert.Contains(reason, error.Message);
    }

    /// <summary>Such levels can be played, for example in tests, but aren't good enough for players.</summary>
    [Theory]
    [InlineData("A teleport has no entry at (47, 78)", "r r\nr r@out1")]
    [InlineData("Nothing ever falls into the cell at (46, 78)", "r@in1 r\nr r@out1")]
    [InlineData("No cube can burst the bubble at (47, 78)", "r (pb)")]
    [InlineData("The big_panda can't fall past the bubbleCannon_left at (46, 79)", "_ _ r\np2 _ r\nr c< r")]
    [InlineData("The balloon can't fall past the breadMachine at (46, 79)", "bm r", "above:\nba r")]
    [InlineData("", "be@in1 r@in2\npb@out2 r@out1")]
    [InlineData("The tortoise is already at the bottom at (46, 79)", "to r\n. r")]
    [InlineData("", "[to] r")]
    [InlineData("no blue cubes for the windmill", "r wi", "drops: r 1, y 1, g 1")]
    [InlineData("no purple cubes for the balloon", "r bap")]
    [InlineData("only a single layer", "\"\"r\"\" r")]
    [InlineData("", "b wi bar ba", "drops: r 1, y 1, g 1")]
    [InlineData("No piece counts for the goal \"box red\"", "r bxr", "goals: box red 1")]
    [InlineData("No piece counts for the goal \"nuclear_device autoMax\"", "r r", "curtains: 1x1 at 0 0, nuclear_device autoMax 1")]
    public void A_finished_level_with_an_oversight_is_refused(string reason, string board, string more = "")
    {
        var level = LevelText.Parse($"moves: 1\ngoals: cube red 1\n{more}\nboard:\n{board}");

        Assert.Contains(reason, Record.Exception(() => LevelCheck.EnsureFinished(level))?.Message ?? "");
        Assert.Equal(reason != "", Record.Exception(() => LevelCheck.EnsureFinished(level)) is LevelException);
    }
}
