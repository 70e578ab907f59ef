using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Base class of the elements, which are the nodes that show the pieces and animate their movements. They contain no rules, and change the
/// record of the piece only when a movement has ended. The position of an element is the lower-left corner of its cell.
/// </summary>
public abstract partial class BoardElementBase : Node
{
    readonly GameStatus status = GamePlay.mGameStatus;

    /// <summary>Node that bounces when the piece lands. Its origin is at the bottom of the piece.</summary>
    protected readonly Node mGroup = new();
    /// <summary>Parent of the pictures, which most animations scale and turn. Its origin is the centre of the piece.</summary>
    protected readonly Node mSpriteGroup = new();

    protected BoardElementBase() => Add(mGroup.Add(mSpriteGroup));

    public BoardPieceInfo mData { get; private set; } = null!;

    protected static GamePlay Board => GamePlay.Instance!;

    /// <summary>Size of a pixel of the drawings in board units. Cells are 128 pixels wide.</summary>
    protected const float Unit = GamePlay.Scale_X / 128;

    /// <summary>
    /// True if the piece is visible only on the cells of the board. False for kinds whose pictures are larger than their cells.
    /// </summary>
    protected virtual bool IsMasked => true;

    /// <summary>True if a cage or curtains cover the piece.</summary>
    protected bool IsCovered => Board.cellGrid[mData.Place] is { cage: > 0 } or { curtain: > 0 };

    /// <summary>Sets the record of the piece. Called once, right after the element was created.</summary>
    public void SetData(BoardPieceInfo record)
    {
        mData = record;
        var half = record.size * GamePlay.Scale_X / 2;
        (mGroup.Position, mSpriteGroup.Position) = (new(half, 0), new(0, half));
        DrawOnBoard();
        Refresh();
    }

    /// <summary>Updates the pictures and the drawing order. Called when the record has changed.</summary>
    public void Refresh()
    {
        OnRefresh();
        UpdateDepth();
    }

    /// <summary>Updates the pictures from the record.</summary>
    protected virtual void OnRefresh() { }

    /// <summary>Draws higher pieces in front of lower ones, and pieces on the right in front of those on the left.</summary>
    protected void UpdateDepth() => mSpriteGroup.Depth = DepthAt(mData.x, mData.y);

    internal static float DepthAt(int x, int y) => -(y + .3f * x) / 200;

    static Vector2 PlaceOf(int x, int y) => new(x * GamePlay.Scale_X, y * GamePlay.Scale_Y);

    /// <summary>Draws the piece among the others.</summary>
    void DrawOnBoard() => (Through, Order) = (IsMasked ? Board.mMask : null, 0);

    /// <summary>Draws the piece in front of the others, and also outside the cells of the board.</summary>
    void DrawInFront() => (Through, Order) = (null, 3);

    /// <summary>Sets the pose of the animation that runs while the piece rests. Called before each drawing.</summary>
    /// <param name="time">Time in seconds, with a different offset for each piece, so that they don't all move in the same way.</param>
    protected virtual void AnimateIdle(float time) { }

    protected override void DrawSelf(DrawList list) => AnimateIdle(Clock.IdleTime + 1.7f * mData.index);

    // ---- reactions of some kinds

    /// <summary>Animates a machine or launcher that works, or parts of a piece that break off.</summary>
    public virtual void PlayHit() { }

    /// <summary>Animates the piece when it was tapped but can't make a move.</summary>
    public virtual void PlayTap()
    {
        if (mData.size == 1) Wiggle();
    }

    /// <summary>
    /// Returns the position, in board units, of the item in a slot. When a hit removes the item, it flies from here to its goal.
    /// </summary>
    public virtual Vector2 GetSlotWorldPosition(int slot) => mData.GetLocalPosition();

    /// <summary>Returns the same for the slot with this colour.</summary>
    public virtual Vector2 GetSlotWorldPosition(EColorType colour) => mData.GetLocalPosition();
}
