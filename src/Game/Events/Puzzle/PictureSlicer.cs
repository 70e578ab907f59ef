using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>Cuts the picture of a puzzle into its pieces, and releases them when it is disposed.</summary>
sealed class PictureSlicer : IDisposable
{
    /// <summary>
    /// Width of a piece's picture, where 1 is the width of a cell. It is larger than 1 because tabs reach into the neighbouring cells.
    /// </summary>
    public const float PictureWidth = 1 + 2 * Margin;
    const float Margin = PuzzleTabs.Reach + .02f;

    readonly string[] pieces = new string[PuzzlePieceStore.Pieces];

    /// <summary>Name of the whole picture in grey.</summary>
    public string Grey { get; }

    /// <summary>Cuts all pieces that were found, in parallel because the player waits for the window.</summary>
    public PictureSlicer(PuzzlePieceStore puzzle)
    {
        var picture = Assets.Pictures.Read(puzzle.Picture);
        var cut = puzzle.GotPieces.AsParallel().Select(piece => (piece, Cut(puzzle.Tabs, picture, piece))).ToArray();
        foreach (var (piece, pixels) in cut) pieces[piece] = Assets.RuntimePictures.Add(pixels);
        Grey = Assets.RuntimePictures.Add(picture.ToGrey());
    }

    static Assets Assets => RunningGame.Current.Assets;

    public string this[int piece] => pieces[piece];

    static Pixels Cut(PuzzleTabs tabs, Pixels picture, int piece)
    {
        var cell = picture.Width / PuzzlePieceStore.Side;
        var (column, row) = (piece / PuzzlePieceStore.Side, piece % PuzzlePieceStore.Side);
        var (left, top, margin) = (column * cell, (PuzzlePieceStore.Side - 1 - row) * cell, Margin * cell);
        var outline = tabs.Outline(piece, left, top, cell);
        return Cardboard.Cut(picture, outline, new(left - margin, top - margin, cell + 2 * margin, cell + 2 * margin));
    }

    public void Dispose()
    {
        foreach (var name in pieces.Append(Grey))
            if (name != null) Assets.RuntimePictures.Release(name);
    }
}
