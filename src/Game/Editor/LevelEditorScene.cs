using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Where designers draw levels.</summary>
public sealed class LevelEditorScene : GameScene
{
    public static EditorBoardView? View => RunningGame.Find<EditorBoardView>();

    public LevelEditorScene()
    {
        var view = new EditorBoardView();
        view.Edited += EditorPieceWindow.Open;
        Fill(new Backdrop("scene/meadow"), view);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        DifficultyReviseFile.Instance.ScanLevelFiles();
        if (GamePlay.mLevelInfo is { } level) LevelEditorBoard.Instance.Info.levelId = level.index + 1;
        PanelHelper.ShowPanel<CardSelectWindow>();
        PanelHelper.ShowPanel<LevelEditorWindow>();
        LevelEditorWindow.Instance!.Open(LevelEditorBoard.Instance.Info.levelId, LevelEditorBoard.Instance.mFailNum);
    }
}
