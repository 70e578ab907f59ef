using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// The game board and its rules. Each file of the class covers one concern, such as taps, refill, hits or goals. This one declares
/// the state of the board and the order of an update step. <see cref="PieceKinds"/> lists what differs between kinds of piece.
/// </summary>
public sealed partial class GamePlay : World
{
    readonly GameStatus status = mGameStatus;
    /// <summary>Decides what follows from the events on the board, such as which window opens.</summary>
    readonly ILeadsLevel leader = Managers.All<ILeadsLevel>().Single();

    public static GamePlay? Instance => RunningGame.Find<GamePlay>();

    /// <summary>Openings in the shape of the cells. Pieces that fall in from above are visible only inside them.</summary>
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
    /// <summary>The element that shows each piece, at the index of the piece.</summary>
    readonly List<BoardElementBase?> pieceObjects = [];

    public readonly BoardBorder mBorder = new();
    public readonly BoardLineBounds lineBounds = new();
    public readonly List<LevelTarget> mTargetList = [];
    readonly List<DropEntry> mDropList = [];
    readonly CubeColorWeights colorWeights = new();

    public GamePlay() : base(pixel: Scale_X / 128)
    {
        Add(mMask, mCellContent, mContent = new BoardContent(this) { Name = "content" });
        Camera.Attach(new CameraViewPort());
    }

    public Camera mGameCamera => Camera;

    protected override void OnShown() => RunningGame.Current.Screen.Resized += FitCameraToBoard;
    protected override void OnHidden() => RunningGame.Current.Screen.Resized -= FitCameraToBoard;

    protected override void OnUpdate() => FrameStep();

    /// <summary>Runs the rules for one update step. The elements of the pieces are updated afterwards.</summary>
    void FrameStep()
    {
        if (status.runState == GameRunState.none) return;
        pieces.Tidy();
        OnTap();
        SpawnStep();
        FindGroups();
        AfterMoveStep();
        SettleStep();
        UpdateShelfGroups();
        CountRest();
    }

    // ---- locks

    /// <summary>Stops the refill and the rules that follow it, until each call was ended by <see cref="RemoveBusy"/>.</summary>
    public void AddBusy() => status.busyCount++;
    public void RemoveBusy() => status.busyCount--;
    void RemoveBusyAfter(float seconds) => After(seconds, RemoveBusy);
    /// <summary>Ignores taps and keeps the level from ending, until each call was ended by <see cref="RemoveSettleHold"/>.</summary>
    void AddSettleHold() => status.settleHoldCount++;
    public void RemoveSettleHold() => status.settleHoldCount--;

    /// <summary>Ignores taps and stops pieces from falling for the given time.</summary>
    void LockInputFor(float seconds)
    {
        status.inputLocked = true;
        ReleaseHoldAfter(seconds);
    }

    void ReleaseHoldAfter(float seconds) => After(seconds, () => status.inputLocked = false);

    /// <summary>Returns true if no effect locks a cell and no piece is falling.</summary>
    public bool IsBoardSettled()
    {
        foreach (var cell in cells)
            if (cell.lockA > 0) return false;
        foreach (var piece in pieces)
            if (piece.falling) return false;
        return true;
    }

    /// <summary>
    /// True if nothing moves and the consequences of the last move are complete, if no level is running, or if its end window is open.
    /// </summary>
    public bool IsAtRest => status.runState == GameRunState.none || status.endWindowShown
        || restingSteps > 1 && status.movesUsed == status.movesHandled;

    int restingSteps;

    void CountRest()
    {
        var rests = status is { inputLocked: false, busyCount: 0, settleHoldCount: 0, movingPieces: <= 0 } && IsBoardSettled()
            && !(ItemsFly || BreadFlies || BubblesFly || PowerFlies || BalloonsFly || BallsFly || RocketBoxLaunches);
        restingSteps = rests ? restingSteps + 1 : 0;
    }

    // ---- coordinates

    /// <summary>Returns the centre of a cell, or of a larger piece with its lower-left corner there, in board units.</summary>
    public static Vector2 CentreOf(int x, int y, int size = 1) => new((x + size / 2f) * Scale_X, (y + size / 2f) * Scale_Y);

    static void Vibrate(ShakeKind kind = ShakeKind.small) => ShakeManager.Instance.Shake(kind, .1f);
}
