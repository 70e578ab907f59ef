using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Editor;

/// <summary>The level editor, operated by mouse and keyboard.</summary>
public sealed class LevelEditorSceneTests : EditorSceneTestBase
{
    static LevelEditorWindow Window => LevelEditorWindow.Instance!;
    static string SavedLevel => FileOf($"zvq_level_{Number}");

    void Press(string caption) => game.Tap(game.Screen.Visible<ToolButton>().Single(button => button.Caption.Value == caption));
    void SelectBrush(int brush) => game.Tap(PanelHelper.GetPanel<CardSelectWindow>()!.Visible<CardSelectElement>().ElementAt(brush));

    [Fact]
    public void A_designer_can_paint_save_and_play_a_level()
    {
        Assert.Equal(81, Board.Cells.Count(static cell => cell.IsVisible));
        SelectBrush(4);
        SelectBrush(4);                                      // a double click counts as one click
        TapCell(50, 49);
        TapCell(52, 47);
        Assert.Equal((EColorType.red, EColorType.red), (Board.CellAt(50, 49)!.color, Board.CellAt(52, 47)!.color));
        game.Step(30);
        SelectBrush(4);                                      // deselects the brush
        TapCell(51, 49);
        Assert.Equal(EItemType.none, Board.CellAt(51, 49)!.itemType);

        LevelEditorBoard.SetGoal(Board.Info.goals, 0, EItemType.cube, EColorType.red);
        Board.Info.goals[0].count = 20;
        Press("保存");
        Assert.True(File.Exists(SavedLevel));
        Press("试玩");
        Assert.Equal((SceneId.level_GamePlay, $"zvq_level_{Number}"), (LevelManager.Instance.targetScene, GamePlay.mLevelInfo?.fileName));
    }

    [Fact]
    public void A_designer_stays_in_the_editor_if_the_level_is_not_saved_yet()
    {
        PaintRedCube();
        Press("试玩");
        Assert.NotEqual(SceneId.level_GamePlay, LevelManager.Instance.targetScene);
        Assert.EndsWith($"zvq_level_{Number}", PanelHelper.GetPanel<SimpleInfoTipWindow>()!.All<Text>().Single().Value);
    }

    /// <summary>Players get an easier variant after some losses.</summary>
    [Fact]
    public void A_designer_who_loses_tries_the_same_variant_again()
    {
        var level = GamePlay.mLevelInfo = new() { index = Number - 1, fileName = $"zvq_level_{Number}" };
        level.variantThresholds.Add(2);
        File.WriteAllText(FileOf($"{level.fileName}_2"), "");
        for (var losses = 0; losses < 3; losses++) Managers.All<ILevelController>().Single().OnTimeBombExploded();
        Assert.Equal(level.fileName, level.GetLevelFileName());
    }

    [Theory]
    [InlineData("试玩")]
    [InlineData("退出")]
    public void Unsaved_changes_are_kept_while_the_designer_is_elsewhere(string way)
    {
        (Board.Info.goals[0].itemType, Board.Info.goals[0].count) = (EItemType.box, 3);
        Press("保存");
        PaintRedCube();
        Press(way);
        Assert.Equal(SceneId.level_Editor, LevelManager.Instance.sourceScene);
        Reopen();
        Assert.Equal(EColorType.red, Board.CellAt(50, 49)!.color);
    }

    [Fact]
    public void Another_level_replaces_unsaved_changes_only_if_the_designer_agrees()
    {
        PaintRedCube();
        Press("下一关");
        game.Step(30);
        PanelHelper.GetPanel<EditorQuestionWindow>()!.OnEscape();
        game.Step(30);
        Assert.Equal((Number, EColorType.red), (Board.Info.levelId, Board.CellAt(50, 49)!.color));

        Press("下一关");
        game.Step(30);
        Press("不保存");
        Assert.Equal((Number + 1, EColorType.none), (Board.Info.levelId, Board.CellAt(50, 49)!.color));
    }

    [Fact]
    public void The_program_ends_after_the_designer_has_saved()
    {
        Assert.True(game.Running.MayClose());
        PaintRedCube();
        (Board.Info.goals[0].itemType, Board.Info.goals[0].count) = (EItemType.box, 3);
        Assert.False(game.Running.MayClose());
        game.Step(30);
        game.Tap(PanelHelper.GetPanel<EditorQuestionWindow>()!.Visible<ToolButton>().First());
        Assert.True(File.Exists(SavedLevel));
        Assert.Contains("on_Exit", game.Device.Calls);
        Assert.True(game.Running.MayClose());
    }

    [Fact]
    public void A_file_that_somebody_else_has_changed_is_not_replaced_without_asking()
    {
        (Board.Info.goals[0].itemType, Board.Info.goals[0].count) = (EItemType.box, 3);
        Press("保存");
        File.WriteAllText(SavedLevel, "changed");
        game.Step(30);                                       // so that the next tap is not a double click
        Press("保存");
        Assert.Equal("changed", File.ReadAllText(SavedLevel));
        game.Step(30);
        Press("覆盖");
        Assert.NotEqual("changed", File.ReadAllText(SavedLevel));
    }

    void PaintRedCube()
    {
        SelectBrush(4);
        TapCell(50, 49);
    }

    [Theory]
    [InlineData(LevelKind.normal, 11, "zvq_level_0012", 12)]
    [InlineData(LevelKind.gold_level, 30, "zvq_level_20003", 20003)]
    [InlineData(LevelKind.time_limited_level, 2, "zvq_level_21003", 21003)]
    [InlineData(LevelKind.mother_day_level, 4, "zvq_level_10005", 10005)]
    public void After_playing_a_level_the_editor_opens_its_file(LevelKind kind, int index, string file, int number)
    {
        GamePlay.mLevelInfo = new() { kind = kind, index = index, fileName = file };
        Reopen();
        Assert.Equal(number, Board.Info.levelId);
    }

    [Theory]
    [InlineData("12_2_5", 12, 2, "12_2")]
    [InlineData("12_-5", 12, 0, "12")]
    [InlineData("_7", 7, 0, "7")]
    [InlineData("0", Number, 0, "876543")]
    [InlineData("x", Number, 0, "876543")]
    public void A_level_is_opened_by_its_number_and_variant(string typed, int number, int variant, string shown)
    {
        var field = Window.Visible<InputField>().First();
        Type(field, typed);
        Assert.Equal((number, variant, shown), (Board.Info.levelId, Board.mFailNum, field.Value));
    }

    [Theory]
    [InlineData("炸弹", "300", 255)]
    [InlineData("步数", "150", 99)]
    [InlineData("步数", "", 0)]
    [InlineData("步数", "1o", 10)]
    public void Typed_numbers_are_limited_to_the_range_of_the_level_format(string name, string typed, int stored)
    {
        var field = Window.Visible<NumberField>().Single(field => field.ToString() == name).All<InputField>().Single();
        Type(field, typed);
        Assert.Equal(stored, name == "炸弹" ? Board.Info.timeBombMoves : Board.Info.moves);
        Assert.Equal($"{stored}", field.Value);
    }

    /// <summary>The level contains a mouse, one of the pieces that no level of this game may have.</summary>
    [Fact]
    public void The_map_warns_designers_of_levels_with_forbidden_pieces()
    {
        File.WriteAllBytes(SavedLevel, LevelFile.Write(LevelText.Parse("moves: 9\ngoals: cube red 1\nr r mu")));
        game.Screen.Clear();
        game.Screen.Add(new PanelHelper(), new LevelMapLoaded());
        game.Step(90);
        Assert.Contains(
            PanelHelper.GetPanel<InfoTipWindow>()!.All<Text>(),
            static text => text.Value.StartsWith("错误的物品：mouse", StringComparison.Ordinal));
    }

    [Fact]
    public void No_tool_works_while_pictures_of_all_levels_are_taken()
    {
        File.WriteAllBytes(SavedLevel, LevelFile.Write(LevelText.Parse("moves: 9\ngoals: cube red 1\nr r r")));
        Press("截图");
        game.Step();
        Press("掉落权重");
        Assert.Null(PanelHelper.GetPanel<EditorDropWindow>());

        Press("停止截图");
        game.Step();
        Press("掉落权重");
        Assert.True(PanelHelper.GetPanel<EditorDropWindow>() is { Active: true });
        Assert.Equal(Number, Board.Info.levelId);
    }

    /// <summary>The painted cell is too high to be part of the board.</summary>
    [Fact]
    public void A_level_can_be_saved_and_opened_after_painting_above_the_board()
    {
        Board.mSelectElement = BoardElementRecord.All[0];
        Board.BeginStroke(50, LevelCheck.GridSize, static _ => { });
        Board.EndStroke();
        LevelEditorBoard.SetGoal(Board.Info.goals, 0, EItemType.cube, EColorType.red);
        Board.Info.goals[0].count = 20;
        Press("保存");
        Assert.True(Board.LoadLevelFile(Number, 0));
    }

    [Fact]
    public void Random_strokes_never_break_the_editor()
    {
        var dice = new Dice(7);
        for (var strokes = 0; strokes < 300; strokes++)
        {
            Board.mSelectElement = BoardElementRecord.All[dice.Below(BoardElementRecord.All.Count)];
            if (strokes % 40 == 0) Board.SetGroups(dice.Below(3), dice.Below(3));
            var (x, y) = (44 + dice.Below(13), 40 + dice.Below(20));
            Board.BeginStroke(x, y, static _ => { });
            Board.Stroke(x + 1, y);
            Board.EndStroke();
            game.Step();
        }
    }
}
