using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>
/// Piece of a puzzle, which the player drags from the tray onto the board.
/// Dropped on its own cell it snaps in; elsewhere it returns to the tray.
/// </summary>
public sealed class PieceElement : Sheet, ITappable, IDraggable
{
    enum Axis { None, Sideways, Upright }

    const float Cell = PinTuBoard.Cell, Size = Cell * PictureSlicer.PictureWidth, Seconds = .2f;
    /// <summary>Units that a finger must move in the tray before it scrolls the row (sideways) or lifts the piece (up or down).</summary>
    const float ScrollDistance = 20, LiftDistance = 5;

    readonly PinTuTray tray;
    readonly Space board;
    readonly Picture mImage, mShadow;
    Axis axis;
    Vector2 moved;
    float trayPosition;
    (Tween Tween, Vector2 To)? movement;

    public int Index { get; }
    public bool IsPlaced { get; private set; }
    /// <summary>Raised when the piece snaps in, and when it has come to rest.</summary>
    public event Action<PieceElement>? Placed, Settled;

    public PieceElement(int index, string image, PinTuTray tray, Space board)
    {
        (Index, this.tray, this.board) = (index, tray, board);
        this.With(
            mShadow = new Picture(image) { Width = Size, Tint = 0, Alpha = .3f, Position = new(4, -8) },
            mImage = new Picture(image) { Width = Size });
    }

    Vector2 CorrectPosition => new Vector2(Index / PuzzlePieceStore.Side, Index % PuzzlePieceStore.Side) * Cell;
    bool InTray => tray.Holds(this);

    public override bool ReceivesPointer => !IsPlaced;

    /// <summary>Puts the piece on the board when the window opens, if the player has placed it earlier.</summary>
    public void RestoreOnBoard()
    {
        (IsPlaced, Position, mShadow.Active) = (true, CorrectPosition, false);
        board.Add(this);
    }

    /// <summary>Starts a movement to a place, and stops any other. Returns null if the piece is already moving to that place.</summary>
    public Tween? GlideTo(Vector2 place)
    {
        if (movement?.To == place) return null;
        Stop();
        movement = (MoveTo(place, Seconds), place);
        return movement.Value.Tween;
    }

    public void Stop()
    {
        movement?.Tween.Kill();
        movement = null;
    }

    // ---- the finger

    bool IDraggable.StopGliding() => InTray && tray.StopGliding();

    void ITappable.OnDown(Finger finger)
    {
        if (!InTray) ToFront();
    }

    void IDraggable.OnDragBegin(Finger finger)
    {
        (axis, moved) = (Axis.None, default);
        tray.OnDragBegin(finger);
    }

    void IDraggable.OnDrag(Finger finger)
    {
        if (IsPlaced || InTray && !IsLifted(finger)) return;             // it may have been placed with another finger
        Stop();
        Position = PositionAt(OnStage + finger.Moved);
        var isOverTray = tray.BoxIn(RunningGame.Current.Screen).Contains(OnStage);
        if (InTray && !isOverTray)
        {
            trayPosition = Position.X;
            tray.GiveTo(board, this);
        }
        else if (isOverTray)
        {
            if (!InTray) tray.TakeIn(this);
            axis = Axis.Upright;
            tray.Sort(held: this);
        }
    }

    /// <summary>Returns true if the finger lifts the piece. Otherwise the finger scrolls the tray.</summary>
    bool IsLifted(Finger finger)
    {
        moved += finger.Moved;
        if (axis == Axis.None)
            axis = MathF.Abs(moved.X) > ScrollDistance ? Axis.Sideways
                : MathF.Abs(moved.Y) > LiftDistance ? Axis.Upright
                : Axis.None;
        if (axis == Axis.Sideways) tray.OnDrag(finger);
        return axis == Axis.Upright;
    }

    void IDraggable.OnDragEnd(Finger finger)
    {
        tray.OnDragEnd(finger);
        if (IsPlaced) return;
        if (InTray) tray.Sort();
        else if (CellAt(Position) == CellAt(CorrectPosition)) SnapIn();
        else GoBack();
        ToBack();                                            // below all other pieces, so that it hides none of them
    }

    /// <summary>Returns the cell at a position; outside the board it is the nearest cell.</summary>
    static (int Column, int Row) CellAt(Vector2 position) => (PlaceAt(position.X), PlaceAt(position.Y));

    static int PlaceAt(float position) => Math.Clamp((int)((position + Cell / 2) / Cell), 0, PuzzlePieceStore.Side - 1);

    void SnapIn()
    {
        IsPlaced = true;
        mShadow.FadeTo(0, Seconds);
        Placed?.Invoke(this);
        GlideTo(CorrectPosition)?.Then(() => Settled?.Invoke(this));
    }

    void GoBack()
    {
        tray.TakeIn(this);
        GlideTo(new(trayPosition, 0))?.Ease(Ease.OutSine).Then(() => tray.Sort());
    }
}
