using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// The node that shows a piece: its picture, its fall and its other movements. It contains no rules; it only updates the record when a
/// fall or a movement has ended. Its position is the lower-left corner of the cell.
/// </summary>
public abstract partial class BoardElementBase : Node
{
    readonly GameStatus status = GamePlay.mGameStatus;

    /// <summary>Group that moves and is squeezed when the piece falls and bounces.</summary>
    protected readonly Node mGroup = new();
    /// <summary>Parent of the pictures, at the centre of the piece. Animations scale, turn and shake it.</summary>
    protected readonly Node mSpriteGroup = new();

    protected BoardElementBase() => Add(mGroup.Add(mSpriteGroup));

    public BoardPieceInfo mData { get; private set; } = null!;

    protected static GamePlay Board => GamePlay.Instance!;

    /// <summary>Size of a pixel of the drawings in board units. A cell has 128 pixels.</summary>
    protected const float Unit = GamePlay.Scale_X / 128;

    /// <summary>True if the piece is visible only inside the openings of the cells. False for pictures that extend beyond them.</summary>
    protected virtual bool IsMasked => true;

    /// <summary>True if a cage or curtains cover the piece.</summary>
    protected bool IsCovered => Board.cellGrid[mData.Place] is { cage: > 0 } or { curtain: > 0 };

    /// <summary>Sets the record. Called once, right after the element was created.</summary>
    public void SetData(BoardPieceInfo record)
    {
        mData = record;
        var half = record.size * GamePlay.Scale_X / 2;
        (mGroup.Position, mSpriteGroup.Position) = (new(half, 0), new(0, half));           // origins at the bottom and at the centre
        ComeToRest();
        Refresh();
    }

    /// <summary>Updates the element. Called when the record has changed.</summary>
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

    /// <summary>Draws the piece among the others, clipped to the openings of the cells if it is masked.</summary>
    void ComeToRest() => (Through, Order) = (IsMasked ? Board.mMask : null, 0);

    /// <summary>Draws the piece without clipping, in front of all resting pieces.</summary>
    void ComeToFront() => (Through, Order) = (null, 3);

    /// <summary>Sets the pose of idle animations. Called before each drawing.</summary>
    /// <param name="time">Time in seconds, with a different offset for each piece, so that they don't move in step.</param>
    protected virtual void AnimateIdle(float time) { }

    protected override void DrawSelf(DrawList list) => AnimateIdle((float)Clock.Time + 1.7f * mData.index);

    // ---- reactions of some kinds

    /// <summary>Animates a hit that doesn't change the layers of the piece, for example on a machine.</summary>
    public virtual void PlayHit() { }

    /// <summary>Animates a tap that is no move.</summary>
    public virtual void PlayTap()
    {
        if (mData.size == 1) Wiggle();
    }

    /// <summary>Returns the position of the part for a slot or colour, in board units. The part flies to its goal from there.</summary>
    public virtual Vector2 GetSlotWorldPosition(int slot) => mData.GetLocalPosition();
    public virtual Vector2 GetSlotWorldPosition(EColorType colour) => mData.GetLocalPosition();
}
