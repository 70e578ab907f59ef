using Cubegrove.Game.Board;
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
        var board = LevelEditorBoard.Instance;
        var number = GamePlay.mLevelInfo is { } level ? LevelEditorWindow.NumberOf(level) : board.Info.levelId;
        var isStillOpen = board.IsTriedOut && number == board.Info.levelId;
        (board.Info.levelId, board.IsTriedOut) = (number, false);
        PanelHelper.ShowPanel<CardSelectWindow>();
        PanelHelper.ShowPanel<LevelEditorWindow>();
        if (isStillOpen) LevelEditorWindow.Instance!.ShowBoard(); else LevelEditorWindow.Instance!.Open(number, board.mFailNum);
    }
}
