using Cubegrove.Game.Editor;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Board;

/// <summary>The folders with level and guide files, and the tools that read and write them.</summary>
public sealed class LevelFolderTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly RunningGame game;
    readonly RunningGame.Entry entry;
    readonly List<string> lines = [];

    public LevelFolderTests()
    {
        game = new(1, TimeProvider.System, new(), Path.Join(folder, "assets")) { Logged = (_, line) => lines.Add(line) };
        entry = game.Enter();
    }

    public void Dispose()
    {
        entry.Dispose();
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    void Put(string file, byte[]? bytes = null)
    {
        var path = Path.Join(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes ?? []);
    }

    [Theory]
    [InlineData(7, 0, "zvq_level_0042_3")]                   // the variant for 6 losses is missing
    [InlineData(2, 0, "zvq_level_0042")]
    [InlineData(7, 999, "zvq_level_0042_3")]
    [InlineData(7, 1000, "zvq_level_0042_6")]                // from this level on the other folder is used
    public void A_player_who_lost_often_gets_an_easier_variant_of_the_level(int losses, int index, string name)
    {
        Put("assets/LevelData_B/zvq_level_0042_3.bytes");
        Put("assets/LevelData/zvq_level_0042_3.bytes");
        Put("assets/LevelData/zvq_level_0042_6.bytes");
        GamePlay.ResPath = GamePlay.ResPath_B;
        var level = new LevelInfo { index = index, fileName = "zvq_level_0042", failCount = losses, variantThresholds = { 3, 6 } };

        Assert.Equal(name, level.GetLevelFileName());
        Assert.Equal(name != level.fileName, level.HasVariant());
    }

    [Fact]
    public void The_editor_reads_level_files_from_its_own_folder()
    {
        Put("LevelFile/zvq_level_0042_6.bytes");
        var level = new LevelInfo { fileName = "zvq_level_0042", failCount = 7, variantThresholds = { 3, 6 } };
        Assert.False(level.HasVariant());

        LevelFilePaths.IsEditorMode = true;
        game.IsInsideEditor = true;

        Assert.Equal("zvq_level_0042_6", level.GetLevelFileName());
        Assert.Equal(["仅在编辑器下输出，加载关卡：zvq_level_0042_6"], lines);
    }

    static GuideFileRecord Guide()
    {
        var guide = new GuideFileRecord { tipX = 120, tipY = 500, litCells = { new(3, 4), new(5, 6) } };
        foreach (var language in Enum.GetValues<LanguageType>()) guide.texts[language] = $"{language} é\r\n";
        return guide;
    }

    [Fact]
    public void A_guide_file_is_read_back_as_it_was_written()
    {
        var guide = GuideFile.Read(GuideFile.Write(Guide()));

        Assert.Equal((120, 500), (guide.tipX, guide.tipY));
        Assert.Equal([new(3, 4), new(5, 6)], guide.litCells);
        Assert.Equal(
            ("English é\r\n", "Korean é\r\n", ""),
            (guide.texts.GetText(LanguageType.English), guide.texts.GetText(LanguageType.Korean), guide.texts.GetText((LanguageType)10)));

        guide.texts.StripLineBreaks();
        Assert.Equal("Korean é", guide.texts[LanguageType.Korean]);
        Assert.False(guide.texts.HasEmptyText());
        Assert.Equal(32, GuideFile.Write(new()).Length);
    }

    [Theory]
    [InlineData(int.MaxValue, 3)]                            // one cell stands for all missing ones
    [InlineData(-1, 0)]
    public void A_damaged_guide_file_keeps_its_readable_cells(int countInFile, int cells)
    {
        var bytes = LevelFile.Decode(GuideFile.Write(Guide())[..(12 + 16)]);
        BitConverter.TryWriteBytes(bytes.AsSpan(8), countInFile);

        var guide = GuideFile.Read(LevelFile.Encode(bytes));

        Assert.Equal(cells, guide.litCells.Count);
        Assert.True(guide.texts.HasEmptyText());
    }

    static byte[] Level(string text) => LevelFile.Write(LevelText.Parse(text));

    [Fact]
    public void The_level_checks_write_reports_for_designers()
    {
        game.IsInsideEditor = true;
        Put("assets/LevelData/zvq_level_0001.bytes", Level("moves: 99\nscore: 500\ngoals: cube red 9, box 1\nbx r\nr  r"));
        Put(
            "assets/LevelData/zvq_level_0002.bytes",
            Level("moves: 100\nscore: 900\ngoals: cube red 9, box 3, can_group 9\nbx bx _  _\nr  mu cn _"));
        Put("assets/LevelData/zvq_level_0003.bytes", [1, 2, 3]);
        Put("assets/LevelData/zvq_level_21001.bytes", Level("moves: none\nscore: 700\ngoals: cube yellow 9\nr r r r r r r"));
        Put("assets/LevelData/zvqguide_0001.bytes", GuideFile.Write(Guide()));

        game.Screen.Attach(new CheckLevelFile());
        game.Screen.Attach(new CheckGuideFile());
        game.Step();

        Assert.Equal("错误的物品：mouse,请检查物品分布", CheckLevelFile.Instance!.GetForbiddenItemsText());
        Assert.Equal("zvq_level_0001:3\r\nzvq_level_0002:1\r\n", Report("方块数量较少"));
        Assert.Equal("zvq_level_0002:100,", Report("步数太多"));
        Assert.Equal("0001\t99\r\n0002\t100\r\n21001\t0\r\n", Report("步数信息2"));
        Assert.Equal("分数最小 zvq_level_0001 500  分数最大 zvq_level_0002 900", Report("关卡分数"));
        Assert.Equal("游戏目标数量不等：zvq_level_0002 box  实际数量：2  目标数量：3\r\n\r\n", Report("游戏目标检查"));
        Assert.StartsWith("第1组：\r\ncube red:\r\n0001,0002,\r\n\r\nbox none:\r\n0001,0002,\r\n\r\n", Report("游戏目标统计"));
        Assert.EndsWith("第15组：\r\n", Report("游戏目标统计"));
        Assert.Equal("zvqguide_0001 120 500 SimplifiedChinese é\r\n\r\n\r\n数量：1\r\n\r\n", Report("引导文件信息"));
        Assert.Contains(lines, line => line.StartsWith("zvq_level_0003: The file is cut off", StringComparison.Ordinal));
        Assert.DoesNotContain(lines, line => line.StartsWith("zvq_level_21001", StringComparison.Ordinal));

        string Report(string name) => File.ReadAllText(Path.Join(folder, $"{name}.txt"));
    }

    [Theory]
    [InlineData("goals: balloon 30", "l> ba", 30)]           // a launcher makes as many as the goal needs
    [InlineData("goals: balloon 1", "ba bar", 1)]
    [InlineData("goals: balloon autoMax 1", "ba bar", 1)]
    [InlineData("goals: bubble 7", "(r) (r) bc", 7)]
    [InlineData("goals: chains 2", "=r= ==r== r", 2)]
    [InlineData("goals: pencil 9", "r r", 0)]
    [InlineData("goals: ball 5", "bl bs bs", 5)]
    public void GoalSupply_counts_what_the_board_provides_for_a_goal(string goals, string row, int supply)
    {
        var level = LevelText.Parse($"moves: 1\n{goals}\n{row}");

        Assert.Equal(supply, GoalSupply.Count(level.cells, LevelLines.ParseGoals(level.goalsText)[0]));
    }

    // ---- files of the level editor

    void Design(params string[] names)
    {
        LevelFilePaths.IsEditorMode = true;
        foreach (var name in names) Put($"LevelFile/{name}.bytes", [1, 2, 3]);
        DifficultyReviseFile.Instance.ScanLevelFiles();
    }

    /// <summary>The file that ends in ".new" is incomplete, as after an interrupted write.</summary>
    [Fact]
    public void Filling_the_editor_folder_copies_missing_levels_and_keeps_edited_ones()
    {
        Put("assets/LevelData/zvq_level_0001.bytes", [1, 2, 3]);
        Put("assets/LevelData/zvq_level_0002.bytes", [4, 5, 6]);
        Put("LevelFile/zvq_level_0001.bytes.new", [1]);
        Put("LevelFile/zvq_level_0002.bytes", [7]);
        LevelFilePaths.FillLevelFolder();
        Assert.Equal(
            ["1,2,3", "7"],
            Directory.GetFiles(Path.Join(folder, "LevelFile")).Order().Select(static file => string.Join(',', File.ReadAllBytes(file))));
    }

    [Fact]
    public void Saving_writes_a_table_of_all_level_variants()
    {
        Design(
            "zvq_level_0012", "zvq_level_0012_5", "zvq_level_0012_2",
            "zvq_level_0003", "zvq_level_0003_2", "zvq_level_0007", "zvq_level_0012_old");
        DifficultyReviseFile.Instance.SaveReviseText();
        byte[] mark = [0xef, 0xbb, 0xbf];
        Assert.Equal([.. mark, .. "3,2\r\n12,2\r\n12,5\r\n"u8], File.ReadAllBytes(Path.Join(folder, "LevelFile/revisetxt.txt")));
        Assert.Equal((true, false), (DifficultyReviseFile.Instance.HasVariants(12), DifficultyReviseFile.Instance.HasVariants(7)));
    }

    [Fact]
    public void Adding_or_renaming_a_variant_never_overwrites_another()
    {
        Design("zvq_level_0012", "zvq_level_0012_5");
        var files = DifficultyReviseFile.Instance;
        Assert.Equal([false, true, false], [files.Add(12, 5), files.Add(12, 3), files.Add(13, 1)]);
        Assert.False(files.Rename(new(12, 3), 5));
        Assert.True(files.Rename(new(12, 3), 4));
        files.Delete(new(12, 5));
        Assert.Equal([0, 4], files.GetLevelFiles(12).Select(static file => file.Variant));
    }

    /// <summary>A level in an older format: one cell with chains, grass and a chain net, and a large bear.</summary>
    static byte[] OlderLevel()
    {
        var level = new LevelData { goalsText = "bear,none,5,\n", dropText = "cube,red,1,100,\n", moves = 9 };
        level.cells.Add(new(3, 4) { itemType = EItemType.bear, size = 2, chains = 2, grass = 1, chainNet = 7 });
        var whole = LevelFile.Decode(LevelFile.Write(level));
        return whole[2..^4];                                 // the older format has no label and no curtains
    }

    [Fact]
    public void Exporters_write_the_levels_in_the_formats_of_other_games()
    {
        LevelFilePaths.IsEditorMode = true;
        Put("LevelFile/zoba_level_0001.bytes", OlderLevel());
        Put("LevelFile/zoba_level_0002.bytes", [1, 0, 0, 0, 9]);             // truncated
        LevelFileExporter.LevelFileExporterB.Run();
        LevelFileExporter.LevelFileExporterC.Run();
        LevelFileExporter.LevelFileExporterD.Run();

        var tasvikLevel = File.ReadAllBytes(Path.Join(folder, "to_tasvik/tasvik_level_0001.bytes"));
        var read = LevelFile.Read(LevelFile.Encode([.. tasvikLevel, 0, 0, 0, 0]));
        Assert.Equal(("tasvik", "bear,none,4,\nbigDog,none,1,\n", 9, 7), (read.label, read.goalsText, read.moves, read.cells[0].chainNet));

        var orluLevel = File.ReadAllBytes(Path.Join(folder, "to_orlu/level_0001.bytes"));
        Assert.Equal([1, 0, 0, 0, 2, 1, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 7, 0, 0, 0], orluLevel[^21..]);
        Assert.Equal(orluLevel.Length, File.ReadAllBytes(Path.Join(folder, "to_veko/veko_level_0001.bytes")).Length);
        Assert.False(File.Exists(Path.Join(folder, "to_orlu/level_0002.bytes")));
    }
}
