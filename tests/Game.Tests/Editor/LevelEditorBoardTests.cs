using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Editor;

/// <summary>The board of the level editor, without its window.</summary>
public sealed class LevelEditorBoardTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly RunningGame game;
    readonly RunningGame.Entry entry;
    LevelEditorBoard board = new();

    public LevelEditorBoardTests()
    {
        game = new(1, TimeProvider.System, new(), Path.Join(folder, "assets"));
        entry = game.Enter();
        LevelFilePaths.IsEditorMode = true;
        Directory.CreateDirectory(LevelFilePaths.GetLevelFileDir());
        board.MakeDefaultBoard();
        board.Info.goals[0] = new() { itemType = EItemType.cube, color = EColorType.red, count = 20 };
    }

    public void Dispose()
    {
        entry.Dispose();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    string File => Path.Join(LevelFilePaths.GetLevelFileDir(), $"{board.FileName}.bytes");

    void SelectBrush(Func<BoardElementRecord, bool> which) => board.mSelectElement = BoardElementRecord.All.First(which);
    void SelectBrush(EItemType type) => SelectBrush(entry => entry.Tool == EditorTool.Place && entry.Sample.itemType == type);

    /// <summary>Paints all these cells in a single stroke.</summary>
    void Paint(params (int X, int Y)[] cells)
    {
        board.BeginStroke(cells[0].X, cells[0].Y, static _ => { });
        foreach (var (x, y) in cells) board.Stroke(x, y);
        board.EndStroke();
    }

    void Put(EItemType type, int x, int y)
    {
        SelectBrush(type);
        Paint((x, y));
    }

    void Erase(int x, int y)
    {
        SelectBrush(static entry => entry.Tool == EditorTool.Eraser);
        Paint((x, y));
    }

    /// <summary>Saves the level and loads it into a new editor board.</summary>
    void Reopen()
    {
        Assert.True(board.SaveLevelFile());
        var saved = board;
        board = new();
        Assert.True(board.LoadLevelFile(saved.Info.levelId, saved.mFailNum));
    }

    [Fact]
    public void A_saved_level_can_be_read_by_the_game()
    {
        Assert.True(board.SaveLevelFile());
        var bytes = System.IO.File.ReadAllBytes(File);
        Assert.Equal((3724, LevelFile.Shift, LevelFile.Shift), (bytes.Length, bytes[0], bytes[1]));

        var level = LevelFile.Read(bytes);
        LevelCheck.EnsurePlayable(level);
        var goal = Assert.Single(LevelLines.ParseGoals(level.goalsText));
        var drops = LevelLines.ParseDrops(level.dropText);
        LevelLines.Accumulate(drops);
        Assert.Equal((81, 20, 10, 100), (level.cells.Count, goal.required, level.moves, level.score3));
        Assert.Equal([100, 200, 300, 400], drops.Select(static drop => drop.weight));
    }

    [Theory]
    [InlineData(52, 52)]
    [InlineData(50, 50)]
    public void Erasing_any_cell_of_a_large_piece_removes_all_of_it(int x, int y)
    {
        for (var times = 0; times < 2; times++)
        {
            Put(EItemType.nuclear_device, 50, 50);
            if (times == 1) Reopen();
            Erase(x, y);
            Assert.DoesNotContain(board.Cells, static cell => cell.itemType != EItemType.none || cell.size != 1);
        }
    }

    [Fact]
    public void Nothing_is_unsaved_after_new_pieces_were_erased_again()
    {
        Assert.True(board.SaveLevelFile());
        foreach (var brush in BoardElementRecord.All.Where(static entry => entry.Tool == EditorTool.Place))
        {
            board.mSelectElement = brush;
            Paint((50, 50));
            Assert.True(board.HasUnsavedChanges);
            Erase(50, 50);
            Assert.False(board.HasUnsavedChanges, $"{brush.Sample.itemType}");
        }
    }

    [Fact]
    public void A_piece_that_exceeds_the_grid_is_not_placed()
    {
        SelectBrush(static entry => entry.Tool == EditorTool.Cells);
        Paint((59, 50), (60, 50));
        Put(EItemType.nuclear_device, 59, 50);
        Assert.Equal(EItemType.none, board.CellAt(59, 50)!.itemType);
    }

    [Fact]
    public void Removing_the_rows_above_the_board_removes_their_pieces()
    {
        board.SetGroups(1, 0);
        Put(EItemType.cube, 50, 56);
        Reopen();
        Assert.Equal((1, EItemType.cube), (board.Info.dropGroups, board.CellAt(50, 56)!.itemType));
        board.SetGroups(0, 0);
        Assert.Equal(EItemType.none, board.CellAt(50, 56)!.itemType);
    }

    [Fact]
    public void Erasing_beside_a_former_large_piece_keeps_the_neighbour()
    {
        board.SetGroups(0, 1);
        Put(EItemType.big_panda, 50, 44);                    // half below the board
        board.SetGroups(0, 0);
        board.SetGroups(0, 1);
        Put(EItemType.cube, 50, 44);
        Erase(50, 45);
        Assert.Equal(EItemType.cube, board.CellAt(50, 44)!.itemType);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void An_invalid_number_of_row_groups_is_limited(int groups)
    {
        board.SetGroups(groups, groups);
        Assert.Equal(81, board.Cells.Count(static cell => cell.IsVisible));
        Assert.InRange(board.Info.dropGroups, 0, 26);
    }

    [Fact]
    public void A_stroke_changes_each_cell_once_and_erases_one_layer()
    {
        SelectBrush(static entry => entry.Tool == EditorTool.Cells);
        Paint((46, 45), (47, 45), (47, 45), (46, 44));       // the first cell was visible, so this stroke hides cells
        Assert.Equal((79, false), (board.Cells.Count(static cell => cell.IsVisible), board.CellAt(46, 44)!.IsVisible));

        var cell = board.CellAt(50, 50)!;
        (cell.bubble, cell.cage) = (1, 2);
        Erase(50, 50);
        Assert.Equal((0, 2), (cell.bubble, cell.cage));
        Erase(50, 50);
        Assert.Equal(0, cell.cage);
    }

    [Fact]
    public void CheckItems_counts_placed_items_but_keeps_the_typed_count_if_a_machine_makes_them()
    {
        SelectBrush(static entry => entry.Sample.bubble == 1);
        Paint((46, 45), (47, 45), (48, 45));
        Put(EItemType.bubbleContainer, 50, 50);
        Put(EItemType.gold_box, 46, 48);
        Put(EItemType.gold_box, 48, 48);
        List<GoalCountRecord> goals =
        [
            new() { itemType = EItemType.bubble, count = 20 },
            new() { itemType = EItemType.gold_box },
            new() { itemType = EItemType.gold_element, count = 5 },
        ];
        board.CheckItems(goals);
        Assert.Equal([8, 12, 0], goals.Select(static goal => goal.count));

        Put(EItemType.bubbleCannon_left, 54, 53);
        Put(EItemType.balloonLauncher_left, 54, 52);
        goals[0].count = 20;
        goals.Add(new() { itemType = EItemType.balloon, color = EColorType.autoMax, count = 15 });
        board.CheckItems(goals);
        Assert.Equal((20, 15), (goals[0].count, goals[3].count));
        Assert.False(LevelEditorBoard.SetGoal(goals, 2, EItemType.bubble, EColorType.none));
    }

    [Fact]
    public void A_level_without_moves_or_goals_is_not_saved_and_a_damaged_file_is_not_opened()
    {
        board.Info.moves = 0;
        Assert.False(board.SaveLevelFile());
        board.Info.moves = 10;
        board.Info.goals[0].count = 0;
        Assert.False(board.SaveLevelFile());
        Assert.False(System.IO.File.Exists(File));

        var damaged = Path.Join(LevelFilePaths.GetLevelFileDir(), "zvq_level_0007.bytes");
        System.IO.File.WriteAllBytes(damaged, LevelFile.Encode([0, 0, 0, 0x94, 0x35, 0x77]));
        Assert.False(board.LoadLevelFile(7, 0));
        Assert.Equal((1, 81), (board.Info.levelId, board.Cells.Count(static cell => cell.IsVisible)));
    }

    /// <summary>The curtains hang so high that no level file can contain them.</summary>
    [Fact]
    public void A_level_that_could_not_be_opened_again_is_not_saved()
    {
        Assert.True(board.SaveLevelFile());
        var before = System.IO.File.ReadAllBytes(File);
        board.SetGroups(6, 0);
        SelectBrush(static entry => entry.Tool == EditorTool.Place && entry.Sample.curtains == 1);
        Paint((50, LevelCheck.GridSize));
        Assert.False(board.SaveLevelFile());
        Assert.Equal(before, System.IO.File.ReadAllBytes(File));
    }

    /// <summary>The order decides which pieces drop in during the warm-up. The editor's own list has no single blue box.</summary>
    [Fact]
    public void Saving_an_opened_level_keeps_its_settings_and_all_drops_in_their_order()
    {
        var level = LevelText.Parse("""
            moves: 9
            score: 700
            warmup: 3
            label: easy
            goals: cube red 1
            drops: p 70, bx1b 5, r 100, y 100, r 20
            r r r
            """);
        board.Show(level);
        Assert.Equal(LevelText.Write(level), LevelText.Write(board.ToLevel()));
    }

    [Fact]
    public void A_timed_level_needs_no_moves()
    {
        (board.Info.levelId, board.Info.moves) = (21001, 0);
        Reopen();
        Assert.Equal(0, board.Info.moves);
    }

    [Fact]
    public void The_brushes_of_the_palette_keep_their_order()
    {
        var (rocket, exit) = (BoardElementRecord.All[103], BoardElementRecord.All[193]);
        Assert.Equal(
            (EditorTool.Edit, EItemType.big_rocket, TeleportMark.out_9),
            (rocket.Tool, rocket.Sample.itemType, exit.Sample.teleportMark));
    }
}
