using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Editor;

/// <summary>Pictures of the level editor and its windows.</summary>
sealed class EditorSamples : Samples
{
    public EditorSamples()
    {
        Scene("LevelEditor", static level =>
        {
            LevelFilePaths.IsEditorMode = true;
            LevelFilePaths.FillLevelFolder();
            GameStart.BeginIn(SceneId.level_Editor, level);
            PlayerDataManager.Instance.AddInfiniteLifeHours(24);       // designers can lose a level as often as they like
        });
        Window<LevelEditorWindow>();
        Window<CardSelectWindow>(before: ShowBoard);
        Window<EditorTargetWindow>();
        Window<EditorDropWindow>(before: ShowBoard);
        Window<EditorLoadFileDialog>();
        Window<EditorSaveFileDialog>();
        Window<EditorInfoInputDialog>();
        Window<EditorTargetInputDialog>();
        Window<EditorQuestionWindow>(static window => window.Show(
            "zvq_level_0012 有未保存的修改", ("ui/save", "保存", static () => { }), ("ui/bin", "不保存", static () => { })));
        Window<EditorDifficultyReviseWindow>();
        Window<EditorDifficultyReviseAddOne>();
        Window<EditorGuideWindow>();
        Window<EditorGuideText>(static window =>
            window.SetTexts(new() { [LanguageType.English] = "Boxes break when you blast cubes next to them." }));
        Window<EditorCurtainsWindow>(static window => window.SetCell(new() { curtains = 1, curtainWidth = 3 }));
        Window<EditorBigRocketWindow>(static window => window.SetCell(new() { itemType = EItemType.big_rocket, layers = 10 }));
        Window<EditorIceBreakerWindow>(static window => window.SetCell(new() { itemType = EItemType.ice_breaker_up, layers = 3 }));
    }

    /// <summary>Adds the board that draws the pieces of the palette.</summary>
    static void ShowBoard() => RunningGame.Current.Screen.Add(new GamePlay());
}
