using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>A piece of a puzzle. It is pulled out of the tray onto the board; in its own cell it snaps in, from elsewhere it goes back.</summary>
public sealed class PieceElement : Sheet, ITappable, IDraggable
{
    enum Axis { None, Sideways, Upright }

    const float Cell = PinTuBoard.Cell, Size = Cell * PictureSlicer.Shown, Seconds = .2f;
    /// <summary>So far a finger moves in the tray until it is clear what it wants: to pull the row, or to lift the piece.</summary>
    const float Pulls = 20, Lifts = 5;

    readonly PinTuTray tray;
    readonly Space board;
    readonly Picture mImage, mShadow;
    Axis axis;
    Vector2 moved;
    float trayPosition;
    (Tween Tween, Vector2 To)? way;

    public int Index { get; }
    public bool IsPlaced { get; private set; }
    /// <summary>It has snapped in. What follows waits until it lies still.</summary>
    public event Action<PieceElement>? Placed, Settled;

    public PieceElement(int index, string image, PinTuTray tray, Space board)
    {
        (Index, this.tray, this.board) = (index, tray, board);
        this.With(mShadow = new Picture(image) { Width = Size, Tint = 0, Alpha = .3f, Position = new(4, -8) }, mImage = new Picture(image) { Width = Size });
    }

    Vector2 Home => new Vector2(Index / PuzzlePieceStore.Side, Index % PuzzlePieceStore.Side) * Cell;
    bool InTray => tray.Holds(this);

    public override bool FeelsPointer => !IsPlaced;

    /// <summary>It was placed before.</summary>
    public void LieInBoard()
    {
        (IsPlaced, Position, mShadow.Active) = (true, Home, false);
        board.Add(this);
    }

    /// <summary>Wherever it was on its way to before.</summary>
    public Tween? GlideTo(Vector2 place)
    {
        if (way?.To == place) return null;
        Stop();
        way = (MoveTo(place, Seconds), place);
        return way.Value.Tween;
    }

    public void Stop()
    {
        way?.Tween.Kill();
        way = null;
    }

    // ---- the finger

    bool IDraggable.OnCaught(Finger finger) => InTray && tray.OnCaught(finger);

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
        if (IsPlaced || InTray && !IsLifted(finger)) return;             // another finger may have let it go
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

    /// <summary>Yes, if the finger lifts a piece. Otherwise it pulls the tray.</summary>
    bool IsLifted(Finger finger)
    {
        moved += finger.Moved;
        if (axis == Axis.None) axis = MathF.Abs(moved.X) > Pulls ? Axis.Sideways : MathF.Abs(moved.Y) > Lifts ? Axis.Upright : Axis.None;
        if (axis == Axis.Sideways) tray.OnDrag(finger);
        return axis == Axis.Upright;
    }

    void IDraggable.OnDragEnd(Finger finger)
    {
        tray.OnDragEnd(finger);
        if (IsPlaced) return;
        if (InTray) tray.Sort();
        else if (CellAt(Position) == CellAt(Home)) SnapIn();
        else GoBack();
        ToBack();                                            // it lies beneath the others, and keeps its place before one that has moved up
    }

    /// <summary>Beyond the board's rim it is the nearest one.</summary>
    static (int Column, int Row) CellAt(Vector2 position) => (PlaceAt(position.X), PlaceAt(position.Y));

    static int PlaceAt(float position) => Math.Clamp((int)((position + Cell / 2) / Cell), 0, PuzzlePieceStore.Side - 1);

    void SnapIn()
    {
        IsPlaced = true;
        mShadow.FadeTo(0, Seconds);
        Placed?.Invoke(this);
        GlideTo(Home)?.Then(() => Settled?.Invoke(this));
    }

    void GoBack()
    {
        tray.TakeIn(this);
        GlideTo(new(trayPosition, 0))?.Ease(Ease.OutSine).Then(() => tray.Sort());
    }
}
