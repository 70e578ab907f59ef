using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Editor;

/// <summary>Scene in which designers edit levels.</summary>
public sealed class LevelEditorScene : GameScene
{
    /// <summary>Distance by which the board moves down to make room for the text of a guide.</summary>
    const float GuideShift = 90;

    readonly Node ground = new Node { Wide = true, Tall = true }.With(new Backdrop("scene/meadow"));
    readonly EditorBoardView view = new();

    public static EditorBoardView? View => RunningGame.Find<EditorBoardView>();
    public static LevelEditorScene? Instance => RunningGame.Find<LevelEditorScene>();

    public LevelEditorScene()
    {
        view.Edited += EditorPieceWindow.Open;
        Fill(new Node { Wide = true, Tall = true }.With(ground, view));
        view.Attach(new EditorScreenshotTool());
    }

    /// <summary>Darkens everything except for some cells while a guide is edited.</summary>
    /// <param name="light">Brightness of the darkened parts; 1 ends the effect.</param>
    public void Dim(float light, IEnumerable<GridPoint> lit)
    {
        ground.Light = light;
        view.Position.Y = light < 1 ? -GuideShift : 0;
        view.Dim(light, lit);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        DifficultyReviseFile.Instance.ScanLevelFiles();
        RunningGame.Current.MayClose = MayClose;
        var board = LevelEditorBoard.Instance;
        var number = GamePlay.mLevelInfo is { } level ? LevelEditorWindow.NumberOf(level) : board.Info.levelId;
        var isOpen = number == board.Info.levelId;
        PanelHelper.ShowPanel<CardSelectWindow>();
        PanelHelper.ShowPanel<LevelEditorWindow>();
        var window = LevelEditorWindow.Instance!;
        if (isOpen && board.HasUnsavedChanges) window.ShowBoard(); else window.Open(number, isOpen ? board.mFailNum : 0);
    }

    /// <summary>Asks about unsaved changes before the program ends, also if the designer has left the editor meanwhile.</summary>
    static bool MayClose()
    {
        var (guide, board) = (PanelHelper.GetPanel<EditorGuideWindow>(), LevelEditorBoard.Instance);
        if (guide is { HasUnsavedChanges: true }) guide.Leave(NativeSdkBridge.ExitApp);
        else if (board.HasUnsavedChanges) board.Leave(NativeSdkBridge.ExitApp);
        else return true;
        return false;
    }
}
