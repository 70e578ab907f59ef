using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>Cuts the picture of a puzzle into its pieces, for as long as somebody plays with them.</summary>
sealed class PictureSlicer : IDisposable
{
    /// <summary>What the picture of a piece shows, in sides of its cell: its tabs reach into the neighbours.</summary>
    public const float Shown = 1 + 2 * Margin;
    const float Margin = PuzzleTabs.Reach + .02f;

    readonly string[] pieces = new string[PuzzlePieceStore.Pieces];

    /// <summary>All of it, without colours.</summary>
    public string Grey { get; }

    /// <summary>All pieces that were found, several at once: the player waits for his window.</summary>
    public PictureSlicer(PuzzlePieceStore puzzle)
    {
        var picture = Assets.Pictures.Read(puzzle.Picture);
        foreach (var (piece, pixels) in puzzle.GotPieces.AsParallel().Select(piece => (piece, Cut(puzzle.Tabs, picture, piece))).ToArray()) pieces[piece] = Assets.Made.Add(pixels);
        Grey = Assets.Made.Add(picture.ToGrey());
    }

    static Assets Assets => RunningGame.Current.Assets;

    public string this[int piece] => pieces[piece];

    static Pixels Cut(PuzzleTabs tabs, Pixels picture, int piece)
    {
        var cell = picture.Width / PuzzlePieceStore.Side;
        var (column, row) = (piece / PuzzlePieceStore.Side, piece % PuzzlePieceStore.Side);
        var (left, top, margin) = (column * cell, (PuzzlePieceStore.Side - 1 - row) * cell, Margin * cell);
        return Cardboard.Cut(picture, tabs.Outline(piece, left, top, cell), new(left - margin, top - margin, cell + 2 * margin, cell + 2 * margin));
    }

    public void Dispose()
    {
        foreach (var name in pieces.Append(Grey))
            if (name != null) Assets.Made.Release(name);
    }
}
