using System.Globalization;
namespace Cubegrove.Game.Events;

/// <summary>
/// One puzzle, with its date, its picture and the pieces that the player has.
/// Pieces are numbered upwards from the lower left, column after column.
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
    /// <summary>Name of the file with the picture as the player last left it.</summary>
    public string IconName => $"zvq_puzzle_{id}";

    /// <summary>Date of the event. No puzzle has one yet; tests set it.</summary>
    public EventDate Date { get; set; } = new($"{id}", new(DateTime.MaxValue, DateTime.MinValue));
    /// <summary>True from the first day of the event on. The puzzle stays with the player after it.</summary>
    public bool IsOpen => Date.Period.Start < Clock.Now;

    /// <summary>Pieces that the player has, in the order in which they were found.</summary>
    public IReadOnlyList<int> GotPieces => Read(got);
    public IReadOnlyList<int> PlacedPieces => Read(placed);
    public IEnumerable<int> GetUnplacedPieces() => GotPieces.Except(PlacedPieces);
    public bool HasAllPieces => GotPieces.Count == Pieces;
    public bool IsComplete => PlacedPieces.Count == Pieces;

    /// <summary>Returns a random piece that the player doesn't have yet; null if there is none.</summary>
    public int? FindMissingPiece()
    {
        int[] missing = [.. Enumerable.Range(0, Pieces).Except(GotPieces)];
        return missing.Length == 0 ? null : missing[Dice.Game.Below(missing.Length)];
    }

    public void AddPiece(int piece) => Add(got, piece);
    public void PlacePiece(int piece) => Add(placed, piece);

    static void Add(Saved<string> list, int piece) =>
        list.Value = string.Concat(Read(list).Append(piece).Distinct().Select(static one => $"{one},"));

    /// <summary>Reads a saved list of pieces, and leaves out whatever is damaged.</summary>
    static int[] Read(string list) => [.. list.Split(',')
        .Select(static text => int.TryParse(text, CultureInfo.InvariantCulture, out var piece) ? piece : None)
        .Where(static piece => piece is >= 0 and < Pieces).Distinct()];
}
