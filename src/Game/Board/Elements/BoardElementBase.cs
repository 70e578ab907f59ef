using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// The view of a piece. It shows what the record says, falls along the record's path and makes the moves that the board asks for.
/// It decides nothing; when a fall or a move is over, the record says so. It stands on the lower left of its cell.
/// </summary>
public abstract partial class BoardElementBase : Node
{
    readonly GameStatus status = GamePlay.mGameStatus;

    /// <summary>Moves when the piece bounces.</summary>
    protected readonly Node mGroup = new();
    /// <summary>Holds what is seen, around the middle of the piece: it grows, turns and shakes.</summary>
    protected readonly Node mSpriteGroup = new();

    protected BoardElementBase() => Add(mGroup.Add(mSpriteGroup));

    public BoardPieceInfo mData { get; private set; } = null!;

    protected static GamePlay Board => GamePlay.Instance!;

    /// <summary>A unit of the drawings: a cell has 128.</summary>
    protected const float Unit = GamePlay.Scale_X / 128;

    /// <summary>Some stand out of the board's openings also while they rest.</summary>
    protected virtual bool IsMasked => true;

    /// <summary>A cage or curtains hold it.</summary>
    protected bool IsShutIn => Board.cellGrid[mData.Place] is { cage: > 0 } or { curtain: > 0 };

    /// <summary>Binds the record. Right after the element was made.</summary>
    public void SetData(BoardPieceInfo record)
    {
        mData = record;
        var half = record.size * GamePlay.Scale_X / 2;
        (mGroup.Position, mSpriteGroup.Position) = (new(half, 0), new(0, half));           // squeezed, it stays on its ground
        ComeToRest();
        Refresh();
    }

    /// <summary>The record has changed.</summary>
    public void Refresh()
    {
        OnRefresh();
        UpdateDepth();
    }

    /// <summary>Shows the record.</summary>
    protected virtual void OnRefresh() { }

    /// <summary>Higher pieces lie in front, and in a row those on the right.</summary>
    protected void UpdateDepth() => mSpriteGroup.Depth = DepthAt(mData.x, mData.y);

    internal static float DepthAt(int x, int y) => -(y + .3f * x) / 200;

    static Vector2 PlaceOf(int x, int y) => new(x * GamePlay.Scale_X, y * GamePlay.Scale_Y);

    /// <summary>It is seen through the board's openings, among the other pieces.</summary>
    void ComeToRest() => (Through, Order) = (IsMasked ? Board.mMask : null, 0);

    /// <summary>It is seen whole, in front of all pieces that rest.</summary>
    void ComeToFront() => (Through, Order) = (null, 3);

    /// <summary>Before each drawing: what moves by itself takes its pose. No two pieces move alike.</summary>
    protected virtual void Live(float time) { }

    protected override void DrawSelf(DrawList list) => Live((float)Clock.Time + 1.7f * mData.index);

    // ---- what only some kinds have

    /// <summary>A hit that the piece survives without losing anything.</summary>
    public virtual void PlayHit() { }

    /// <summary>A tap that is no move.</summary>
    public virtual void PlayTap()
    {
        if (mData.size == 1) Wiggle();
    }

    /// <summary>Where the part stands that goes with this slot or colour: from there it flies to its goal.</summary>
    public virtual Vector2 GetSlotWorldPosition(int slot) => mData.GetLocalPosition();
    public virtual Vector2 GetSlotWorldPosition(EColorType colour) => mData.GetLocalPosition();
}
