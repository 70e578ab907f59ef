using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>
/// Row of the pieces that were found but not placed yet, which scrolls sideways. Each piece has a slot; positions count from the left end.
/// </summary>
public sealed class PinTuTray : Scroll
{
    public const float Slot = 125, Small = .6f;
    const float Seconds = .2f;

    readonly Node row = new() { Width = 0, Height = 150 };
    readonly Space content = new(1 / PictureTable.PixelsPerUnit) { Wide = false, Width = 0 };

    public PinTuTray() : base(sideways: true)
    {
        Wide = true;
        Add(row.With(content.In(Corner.Left)));
    }

    /// <summary>Length of all slots together.</summary>
    public float Long => row.Width;

    public bool Holds(PieceElement piece) => piece.Parent == content;

    /// <summary>Adds a piece in the next free slot, when the window opens.</summary>
    public void Fill(PieceElement piece)
    {
        (piece.Position, piece.Scale) = (new(SlotAt(row.Width), 0), new(Small));
        content.Add(piece);
        row.Width += Slot;
    }

    public void TakeIn(PieceElement piece)
    {
        row.Width += Slot;
        piece.MoveInto(content);
        piece.ScaleTo(Small, Seconds);
    }

    public void GiveTo(Space board, PieceElement piece)
    {
        row.Width -= Slot;
        piece.MoveInto(board);
        piece.ScaleTo(1, Seconds);
        Sort();
    }

    /// <summary>Lets all pieces move into slots in the order of their positions, except the one that the player holds.</summary>
    public void Sort(PieceElement? held = null)
    {
        var place = 0f;
        foreach (var piece in content.Children.ToArray().Cast<PieceElement>().OrderBy(static piece => piece.Position.X))
        {
            if (piece != held) piece.GlideTo(new(SlotAt(place), 0));
            place += Slot;
        }
    }

    static float SlotAt(float left) => left + Slot / 2;

    public void Empty()
    {
        content.Clear();
        (row.Width, Offset, Speed) = (0, 0, 0);
    }
}
