using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// The game board and its rules. Each file of the class covers one concern, such as taps, refill, hits or goals. This one declares
/// the state of the board and the order of an update step. <see cref="PieceKinds"/> lists what differs between kinds of piece.
/// </summary>
public sealed partial class GamePlay : World
{
    readonly GameStatus status = mGameStatus;
    /// <summary>Opens the windows and guides of the level. The board tells it, for example, that the level is won.</summary>
    readonly ILevelController levelFlow = Managers.All<ILevelController>().Single();

    public static GamePlay? Instance => RunningGame.Find<GamePlay>();

    /// <summary>Clips pieces to the cells, so that new pieces are invisible until they fall into the board.</summary>
    public readonly Mask mMask = new();
    readonly Node mCellContent = new() { Name = "cells" };
    /// <summary>Parent of the pieces and of the effects above them.</summary>
    public readonly Node mContent;
    public readonly ShockWaves ShockWaves = new();

    public readonly Grid<BoardCell> cellGrid = new();
    /// <summary>All cells of the grid, column by column from left to right, and from bottom to top within a column.</summary>
    readonly List<BoardCell> cells = [];
    public readonly List<CellElement> cellObjects = [];

    public readonly PieceList pieces = new();
    /// <summary>The elements, which are the nodes that show the pieces. Each has the same index as its piece.</summary>
    readonly List<BoardElementBase?> pieceObjects = [];

    public readonly BoardBorder mBorder = new();
    public readonly BoardLineBounds lineBounds = new();
    public readonly List<LevelTarget> mTargetList = [];
    readonly List<DropEntry> mDropList = [];
    readonly CubeColorWeights colorWeights = new();

    public GamePlay() : base(pixelSize: Scale_X / 128)
    {
        Add(mMask, mCellContent, mContent = new BoardContent(this) { Name = "content" });
        Camera.Attach(new CameraViewPort());
    }

    public Camera mGameCamera => Camera;

    protected override void OnShown() => RunningGame.Current.Screen.Resized += FitCameraToBoard;
    protected override void OnHidden() => RunningGame.Current.Screen.Resized -= FitCameraToBoard;

    protected override void OnUpdate() => FrameStep();

    /// <summary>Runs the rules for one update step. The nodes of the board, such as falling elements, are updated after it.</summary>
    void FrameStep()
    {
        if (status.runState == GameRunState.none) return;
        pieces.Compact();
        OnTap();
        UpdateShelfGroups();                                 // before SettleStep, since the last part can win the level
        SpawnStep();
        FindGroups();
        AfterMoveStep();
        SettleStep();
        CountRestingSteps();
    }

    // ---- locks: effects that need time pause the rules

    /// <summary>
    /// Pauses the refill and all rules after it in <see cref="FrameStep"/>, but not taps. Several effects can do this at the same time:
    /// each must call <see cref="RemoveBusy"/> when it ends.
    /// </summary>
    public void AddBusy() => status.busyCount++;
    public void RemoveBusy() => status.busyCount--;
    void RemoveBusyAfter(float seconds) => After(seconds, RemoveBusy);
    /// <summary>
    /// Ignores taps and pauses the rules for a settled board, so that the level can't end. Each effect that calls this must call
    /// <see cref="RemoveSettleHold"/> when it ends.
    /// </summary>
    public void AddSettleHold() => status.settleHoldCount++;
    public void RemoveSettleHold() => status.settleHoldCount--;

    /// <summary>
    /// Ignores taps and pauses all rules for the given time. Two pauses never overlap, since everything that starts one is paused, too.
    /// </summary>
    void PauseFor(float seconds)
    {
        status.inputLocked = true;
        ReleaseHoldAfter(seconds);
    }

    /// <summary>Lets taps and all rules continue after the given time.</summary>
    void ReleaseHoldAfter(float seconds) => After(seconds, () => status.inputLocked = false);

    /// <summary>Returns true if no piece is falling and no effect locks a cell.</summary>
    public bool IsBoardSettled()
    {
        foreach (var cell in cells)
            if (cell.lockA > 0) return false;
        foreach (var piece in pieces)
            if (piece.falling) return false;
        return true;
    }

    /// <summary>True if the board waits for the next tap. Also true if no level is running or the level has ended.</summary>
    public bool IsAtRest => status.runState == GameRunState.none || status.endWindowShown
        || restingSteps > 1 && status.movesUsed == status.movesHandled;

    /// <summary>
    /// Number of steps since the last movement. One isn't enough for <see cref="IsAtRest"/>, because bread that waits for a settled board
    /// starts to fly at the end of that step.
    /// </summary>
    int restingSteps;

    void CountRestingSteps()
    {
        var rests = status is { inputLocked: false, busyCount: 0, settleHoldCount: 0, movingPieces: <= 0 } && IsBoardSettled()
            && !(ItemsFly || BreadFlies || BubblesFly || PowerFlies || BalloonsFly || BallsFly || RocketBoxLaunches);
        restingSteps = rests ? restingSteps + 1 : 0;
    }

    // ---- coordinates

    /// <summary>Returns the centre of a piece in board units, for its lower-left cell and its size in cells.</summary>
    public static Vector2 CentreOf(int x, int y, int size = 1) => new((x + size / 2f) * Scale_X, (y + size / 2f) * Scale_Y);

    static void Vibrate() => ShakeManager.Instance.Shake(ShakeKind.small, .1f);
}
