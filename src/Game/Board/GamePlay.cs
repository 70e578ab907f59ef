using System.Numerics;
using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Board;

/// <summary>
/// The board that is played, and its rules. Each file holds one concern: taps, refill, hits, goals … This one says what there is,
/// and in which order a step goes. What differs from kind to kind of piece stands in <see cref="PieceKinds"/>.
/// </summary>
public sealed partial class GamePlay : World
{
    readonly GameStatus status = mGameStatus;

    public static GamePlay? Instance => RunningGame.Find<GamePlay>();

    /// <summary>The cells' openings: what falls in from above shows only there.</summary>
    public readonly Mask mMask = new();
    readonly Node mCellContent = new() { Name = "cells" };
    /// <summary>Holds the pieces, and what flies over them.</summary>
    public readonly Node mContent;
    public readonly Tremors Tremors = new();

    public readonly Grid<BoardCell> cellGrid = new();
    /// <summary>All cells of the grid, column by column from the left, each from the bottom.</summary>
    readonly List<BoardCell> cells = [];
    public readonly List<CellElement> cellObjects = [];

    public readonly PieceList pieces = new();
    /// <summary>The view of each piece, at the same index.</summary>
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

    /// <summary>One step of the board. The pieces move after it.</summary>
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

    // ---- what keeps the board still

    public void AddBusy() => status.busyCount++;
    public void RemoveBusy() => status.busyCount--;
    void RemoveBusyAfter(float seconds) => After(seconds, RemoveBusy);
    void AddSettleHold() => status.settleHoldCount++;
    public void RemoveSettleHold() => status.settleHoldCount--;

    /// <summary>Takes no taps and lets nothing fall in for so long.</summary>
    void LockInputFor(float seconds)
    {
        status.inputLocked = true;
        ReleaseHoldAfter(seconds);
    }

    void ReleaseHoldAfter(float seconds) => After(seconds, () => status.inputLocked = false);

    /// <summary>No effect holds a cell, and no piece moves.</summary>
    public bool IsBoardSettled()
    {
        foreach (var cell in cells)
            if (cell.lockA > 0) return false;
        foreach (var piece in pieces)
            if (piece.falling) return false;
        return true;
    }

    /// <summary>Nothing moves or flies, and all that follows from the last move has happened; or a window waits for the player.</summary>
    public bool IsAtRest => status.runState == GameRunState.none || status.endWindowShown
        || restingSteps > 1 && status.movesUsed == status.movesHandled;

    int restingSteps;

    void CountRest()
    {
        var rests = status is { inputLocked: false, busyCount: 0, settleHoldCount: 0, movingPieces: <= 0 } && IsBoardSettled()
            && !(ItemsFly || BreadFlies || BubblesFly || PowerFlies || BalloonsFly || BallsFly || RocketBoxLaunches);
        restingSteps = rests ? restingSteps + 1 : 0;
    }

    // ---- places

    /// <summary>The middle of a cell, or of a larger piece that stands on it, in board units.</summary>
    public static Vector2 CentreOf(int x, int y, int size = 1) => new((x + size / 2f) * Scale_X, (y + size / 2f) * Scale_Y);

    static void Vibrate(ShakeKind kind = ShakeKind.small) => ShakeManager.Instance.Shake(kind, .1f);
}
