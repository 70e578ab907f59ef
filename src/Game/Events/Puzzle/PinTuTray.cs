using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>
/// Scrollable row with the puzzle pieces that the player has found but not placed yet. Each piece has a slot.
/// </summary>
public sealed class PinTuTray : Scroll
{
    public const float SlotWidth = 125, PieceScale = .6f;
    const float Seconds = .2f;

    readonly Node row = new() { Width = 0, Height = 150 };
    readonly Space content = new(1 / PictureTable.PixelsPerUnit) { Wide = false, Width = 0 };

    public PinTuTray() : base(sideways: true)
    {
        Wide = true;
        Add(row.With(content.In(Corner.Left)));
    }

    /// <summary>Width of all slots together.</summary>
    public float TotalWidth => row.Width;

    public bool Holds(PieceElement piece) => piece.Parent == content;

    /// <summary>Adds a piece in the next free slot. Used when the window opens.</summary>
    public void Fill(PieceElement piece)
    {
        (piece.Position, piece.Scale) = (new(SlotAt(row.Width), 0), new(PieceScale));
        content.Add(piece);
        row.Width += SlotWidth;
    }

    public void TakeIn(PieceElement piece)
    {
        row.Width += SlotWidth;
        piece.MoveInto(content);
        piece.ScaleTo(PieceScale, Seconds);
    }

    public void GiveTo(Space board, PieceElement piece)
    {
        row.Width -= SlotWidth;
        piece.MoveInto(board);
        piece.ScaleTo(1, Seconds);
        Sort();
    }

    /// <summary>Moves all pieces into slots in the order of their positions, except for the piece that the player holds.</summary>
    public void Sort(PieceElement? held = null)
    {
        var place = 0f;
        foreach (var piece in content.Children.ToArray().Cast<PieceElement>().OrderBy(static piece => piece.Position.X))
        {
            if (piece != held) piece.GlideTo(new(SlotAt(place), 0));
            place += SlotWidth;
        }
    }

    static float SlotAt(float left) => left + SlotWidth / 2;

    public void Empty()
    {
        content.Clear();
        (row.Width, Offset, Speed) = (0, 0, 0);
    }
}
