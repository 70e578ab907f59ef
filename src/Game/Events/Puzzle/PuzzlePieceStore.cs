using System.Globalization;
namespace Cubegrove.Game.Events;

/// <summary>
/// A single jigsaw puzzle, with its date, its picture and the pieces that the player has found.
/// Piece 0 is at the lower left. The numbers go up each column, from the left column to the right one.
/// </summary>
/// <param name="picture">Name of the picture, which is square.</param>
public sealed class PuzzlePieceStore(int id, string picture, PuzzleTabs tabs)
{
    public const int Side = 4, Pieces = Side * Side;
    const int None = -1;

    readonly Saved<string> got = new($"PuzzleGameTest_{id}_HasGet"), placed = new($"PuzzleGameTest_{id}_HasPlace");

    public int Id => id;
    public string Picture => picture;
    public PuzzleTabs Tabs => tabs;
    public string NameKey => $"Puzzle_{id}";
    /// <summary>Name of the file for <see cref="PuzzlePhotos"/>, without its extension.</summary>
    public string IconName => $"zvq_puzzle_{id}";

    /// <summary>
    /// Period of the puzzle's event. No event is scheduled yet, so the default period never begins. Tests and samples set others.
    /// </summary>
    public EventDate Date { get; set; } = new($"{id}", new(DateTime.MaxValue, DateTime.MinValue));
    /// <summary>True from the beginning of the event on, also after its end.</summary>
    public bool IsOpen => Date.Period.Start < Clock.Now;

    /// <summary>Pieces that the player has found, in this order.</summary>
    public IReadOnlyList<int> GotPieces => Read(got);
    public IReadOnlyList<int> PlacedPieces => Read(placed);
    public IEnumerable<int> GetUnplacedPieces() => GotPieces.Except(PlacedPieces);
    public bool HasAllPieces => GotPieces.Count == Pieces;
    public bool IsComplete => PlacedPieces.Count == Pieces;

    /// <summary>Returns a random piece that the player hasn't found yet; null if there is none.</summary>
    public int? FindMissingPiece()
    {
        int[] missing = [.. Enumerable.Range(0, Pieces).Except(GotPieces)];
        return missing.Length == 0 ? null : missing[Dice.Game.Below(missing.Length)];
    }

    public void AddPiece(int piece) => Add(got, piece);
    public void PlacePiece(int piece) => Add(placed, piece);

    static void Add(Saved<string> list, int piece) =>
        list.Value = string.Concat(Read(list).Append(piece).Distinct().Select(static one => $"{one},"));

    /// <summary>Reads a saved list of pieces. Damaged entries are left out.</summary>
    static int[] Read(string list) => [.. list.Split(',')
        .Select(static text => int.TryParse(text, CultureInfo.InvariantCulture, out var piece) ? piece : None)
        .Where(static piece => piece is >= 0 and < Pieces).Distinct()];
}
