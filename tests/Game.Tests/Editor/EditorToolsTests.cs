using System.Numerics;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Editor;

/// <summary>Level editor tools other than drawing: guides, level variants and screenshots.</summary>
public sealed class EditorToolsTests : EditorSceneTestBase
{
    public EditorToolsTests() => Board.Info.goals[0] = new() { itemType = EItemType.cube, color = EColorType.red, count = 20 };

    void Press(Node window, string caption, int which = 0)
    {
        game.Tap(window.Visible<ToolButton>().Where(button => button.Caption.Value == caption).ElementAt(which));
        game.Step(30);
    }

    void DoubleClick(Node part)
    {
        game.Screen.Layout();
        var point = part.BoxIn(game.Screen).Centre;
        game.Tap(point);
        game.Tap(point);
        game.Step(30);
    }

    void TapCellOfGuide(int x, int y) => TapCell(x, y, top: 730);

    [Fact]
    public void Saving_a_guide_writes_its_tip_position_and_the_tapped_cells()
    {
        var window = Open<EditorGuideWindow>();
        foreach (var (field, value) in window.Visible<InputField>().Zip(["120", "500"])) Type(field, value);
        foreach (var (x, y) in new[] { (50, 49), (51, 49), (52, 47), (51, 49), (60, 49) }) TapCellOfGuide(x, y);
        Press(window, "保存");

        var stored = File.ReadAllBytes(FileOf($"zvqguide_{Number}"));
        var guide = GuideFile.Read(stored);
        Assert.Equal((48, 120, 500), (stored.Length, guide.tipX, guide.tipY));
        Assert.Equal([new(50, 49), new(52, 47)], guide.litCells);
        Assert.True(LevelEditorWindow.Instance!.Shown);

        BitConverter.TryWriteBytes(stored = LevelFile.Decode(stored), 7);
        BitConverter.TryWriteBytes(stored.AsSpan(8), 2_000_000_000);
        File.WriteAllBytes(FileOf($"zvqguide_{Number}"), LevelFile.Encode(stored));
        Press(Open<EditorGuideWindow>(), "保存");              // a damaged guide file is opened as an empty guide
        Assert.Equal(32, new FileInfo(FileOf($"zvqguide_{Number}")).Length);
    }

    [Fact]
    public void A_changed_guide_is_only_closed_if_the_designer_agrees()
    {
        var window = Open<EditorGuideWindow>();
        TapCellOfGuide(50, 49);
        window.OnEscape();
        game.Step(30);
        Assert.True(window.Shown);
        Press(PanelHelper.GetPanel<EditorQuestionWindow>()!, "保存");
        Assert.False(window.Shown);

        Open<EditorGuideWindow>();
        TapCell(51, 49);
        Press(window, "取消");                                 // says already that the changes aren't needed
        Assert.False(window.Shown);
        Assert.Equal([new(50, 49)], GuideFile.Read(File.ReadAllBytes(FileOf($"zvqguide_{Number}"))).litCells);
    }

    [Fact]
    public void The_program_ends_after_the_designer_has_saved_a_guide_with_the_text_that_is_still_being_typed()
    {
        Press(Open<EditorGuideWindow>(), "多语言文字");
        PanelHelper.GetPanel<EditorGuideText>()!.Visible<InputField>().First().TakeFocus();
        game.Screen.Keys.Type("Tap");
        game.Step();
        Assert.False(game.Running.MayClose());
        game.Step(30);
        Press(PanelHelper.GetPanel<EditorQuestionWindow>()!, "保存");
        Assert.Equal("Tap", GuideFile.Read(File.ReadAllBytes(FileOf($"zvqguide_{Number}"))).texts[LanguageType.English]);
        Assert.Contains("on_Exit", game.Device.Calls);
    }

    [Fact]
    public void The_palette_shows_a_long_piece_in_the_middle_of_its_brush()
    {
        var rocket = BoardElementRecord.All.First(static brush => brush.Sample.itemType == EItemType.big_rocket);
        var card = new CardPicture(rocket.Sample, side: 60);
        game.Screen.Add(card);
        game.Step();
        Assert.InRange(Vector2.Distance(card.BoxIn(game.Screen).Centre, card.All<Sprite>().First().OnStage), 0, 1);
    }

    /// <summary>Level 12 explains a new booster instead of showing its own guide. That must not affect other levels.</summary>
    [Fact]
    public void A_designer_at_level_12_sees_the_guide_of_the_level_that_is_tried_out()
    {
        Press(Open<EditorGuideWindow>(), "保存");
        Progress.UpdateLevelStars(10, 3);
        GamePlay.mLevelInfo = new() { index = Number - 1, guideFileName = $"zvqguide_{Number}" };
        Managers.All<ILevelController>().Single().ShowLevelGuide();
        Assert.True(PanelHelper.GetPanel<GuideWindow_Simple>() is { Active: true });
    }

    [Fact]
    public void Level_variants_can_be_added_renamed_deleted_and_opened()
    {
        Assert.True(Board.SaveLevelFile());
        var window = Open<EditorDifficultyReviseWindow>();
        Assert.Equal([$"zvq_level_{Number}.bytes"], Files());
        foreach (var losses in new[] { "", "0", "5", "2", "4" })
        {
            Press(window, "新建");
            var panel = PanelHelper.GetPanel<EditorDifficultyReviseAddOne>()!;
            Type(panel.Visible<InputField>().Single(), losses);
            Press(panel, "新建");
            panel.Active = false;
            game.Step();
        }
        Assert.Equal(
            [$"zvq_level_{Number}.bytes", $"zvq_level_{Number}_2.bytes", $"zvq_level_{Number}_4.bytes", $"zvq_level_{Number}_5.bytes"],
            Files());

        Type(window.Visible<InputField>().First(), "5");     // this variant exists
        var field = window.Visible<InputField>().First();
        field.TakeFocus();
        field.Value = "7";
        // the second click must not delete the next variant
        DoubleClick(window.Visible<ToolButton>().Where(static button => button.Caption.Value == "删除").ElementAt(1));
        Assert.Equal([$"zvq_level_{Number}.bytes", $"zvq_level_{Number}_5.bytes", $"zvq_level_{Number}_7.bytes"], Files());
        Press(window, "打开", which: 1);
        Assert.Equal((Number, 5, false), (Board.Info.levelId, Board.mFailNum, window.Shown));
        Assert.Contains($"{Number},5\r\n{Number},7\r\n", File.ReadAllText(Path.Join(LevelFilePaths.GetLevelFileDir(), "revisetxt.txt")));

        Open<EditorDifficultyReviseWindow>();
        Type(window.Visible<InputField>().First(), "6");     // the next save goes to the renamed file
        window.Close();
        game.Step(30);
        Assert.Equal($"{Number}_6", LevelEditorWindow.Instance!.Visible<InputField>().First().Value);

        IEnumerable<string> Files() =>
            window.Visible<Text>()
                .Select(static text => text.Value)
                .Where(static text => text.EndsWith(".bytes", StringComparison.Ordinal));
    }

    /// <summary>The build refuses such a level, although it can be tried out: the curtains open at once.</summary>
    [Fact]
    public void A_designer_is_warned_when_the_saved_level_is_not_ready_for_players()
    {
        Board.CellAt(50, 50)!.curtains = 1;
        Press(LevelEditorWindow.Instance!, "保存");
        Assert.EndsWith(
            "Curtains need a goal at (50, 50)", PanelHelper.GetPanel<SimpleInfoTipWindow>()!.Visible<Text>().Single().Value);
    }

    [Fact]
    public void The_message_after_an_export_counts_only_converted_files()
    {
        var damaged = Path.Join(LevelFilePaths.GetLevelFileDir(), $"zoba_level_{Number}.bytes");
        File.WriteAllBytes(damaged, [1, 0, 0, 0, 9]);
        LevelFileExporter.LevelFileExporterB.Run();
        File.Delete(damaged);
        game.Step(30);
        Assert.EndsWith("数量：0，失败：1", PanelHelper.GetPanel<SimpleInfoTipWindow>()!.Visible<Text>().Single().Value);
    }

    [Fact]
    public void The_screenshot_tool_saves_every_level_and_keeps_the_open_one()
    {
        Assert.True(Board.SaveLevelFile());
        Board.CellAt(50, 50)!.itemType = EItemType.bomb;     // not saved yet
        var picture = Path.Join(
            Directory.CreateDirectory(Path.Join(LevelFilePaths.GetProjectDir(), "ScreenshotPicture_Editor")).FullName,
            $"zvq_level_{Number}.png");
        for (var runs = 0; runs < 2; runs++)
        {
            File.Delete(picture);
            Press(LevelEditorWindow.Instance!, "截图");
            for (var steps = 0; steps < 200; steps++)
            {
                game.Step();
                game.Running.OnFrameDrawn();
            }
            Assert.True(File.Exists(picture));
        }
        Assert.Equal((Number, EItemType.bomb), (Board.Info.levelId, Board.CellAt(50, 50)!.itemType));
    }

    /// <summary>The curtains hang so high that no level file can contain them.</summary>
    [Fact]
    public void Pictures_are_not_taken_while_the_open_level_could_not_be_opened_again()
    {
        Assert.True(Board.SaveLevelFile());
        Board.SetGroups(6, 0);
        Board.CellAt(50, LevelCheck.GridSize)!.curtains = 1;
        Press(LevelEditorWindow.Instance!, "截图");
        Assert.Equal((Number, 1), (Board.Info.levelId, Board.CellAt(50, LevelCheck.GridSize)!.curtains));
    }

    /// <summary>The pictures of all levels take almost an hour, so the designer returns to the editor before the last one.</summary>
    [Fact]
    public void After_pictures_from_a_tried_out_level_the_editor_opens_that_level()
    {
        LevelFilePaths.IsEditorMode = false;                 // so that the game's own levels are used
        game.Screen.Clear();
        game.Level("r r r");
        GamePlay.mLevelInfo = new() { fileName = $"zvq_level_{Number}" };
        Open<GameWindow>().CaptureAllLevelScreenshots();
        game.Step(30);
        Assert.Equal("zvq_level_0001", GamePlay.mLevelInfo.fileName);

        game.Screen.Clear();
        game.Step();
        Assert.Equal($"zvq_level_{Number}", GamePlay.mLevelInfo.fileName);
    }

    [Theory]
    [InlineData(12, Number, "zvq_level_0012_876543")]
    [InlineData(Number, 5, "zvq_level_876543_5")]            // the game doesn't know this level yet
    public void A_new_variant_can_be_tried_out_at_once(int level, int variant, string file)
    {
        (Board.Info.levelId, Board.mFailNum) = (level, variant);
        Press(LevelEditorWindow.Instance!, "保存");
        Press(LevelEditorWindow.Instance!, "试玩");
        Assert.Equal(file, GamePlay.mLevelInfo!.GetLevelFileName());
    }

    /// <summary>The numbers of timed levels are the highest ones.</summary>
    [Fact]
    public void A_new_timed_level_is_tried_out_against_the_clock()
    {
        Board.Info.moves = 0;
        Press(LevelEditorWindow.Instance!, "保存");
        Press(LevelEditorWindow.Instance!, "试玩");
        Assert.Equal((true, 60), (GamePlay.IsTimed, GamePlay.mLevelInfo!.timeLimit));
    }

    [Fact]
    public void After_a_variant_the_editor_opens_another_level_itself()
    {
        Board.mFailNum = 5;
        Assert.True(Board.SaveLevelFile());
        GamePlay.mLevelInfo = new() { fileName = "zvq_level_0012" };
        Reopen();
        Assert.Equal((12, 0), (Board.Info.levelId, Board.mFailNum));
    }
}
