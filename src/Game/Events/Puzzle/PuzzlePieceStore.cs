using System.Globalization;
namespace Cubegrove.Game.Events;

/// <summary>One puzzle: when it comes, what it shows, and how far the player is with it. Its pieces count from the lower left upwards, column after column.</summary>
/// <param name="picture">Is square.</param>
public sealed class PuzzlePieceStore(int id, string picture, PuzzleTabs tabs)
{
    public const int Side = 4, Pieces = Side * Side;
    const int None = -1;

    readonly Saved<string> got = new($"PuzzleGameTest_{id}_HasGet"), placed = new($"PuzzleGameTest_{id}_HasPlace");

    public int Id => id;
    public string Picture => picture;
    public PuzzleTabs Tabs => tabs;
    public string NameKey => $"Puzzle_{id}";
    /// <summary>The picture as the player last left it, which is kept in a file of that name.</summary>
    public string IconName => $"zvq_puzzle_{id}";

    /// <summary>When it runs. No puzzle has a date yet; a test gives it one.</summary>
    public EventDate Date { get; set; } = new($"{id}", new(DateTime.MaxValue, DateTime.MinValue));
    /// <summary>Its time has begun, and may be over: it stays with the player.</summary>
    public bool IsOpen => Date.Period.Start < Clock.Now;

    /// <summary>In the order in which they were found.</summary>
    public IReadOnlyList<int> GotPieces => Read(got);
    public IReadOnlyList<int> PlacedPieces => Read(placed);
    public IEnumerable<int> GetUnplacedPieces() => GotPieces.Except(PlacedPieces);
    public bool HasAllPieces => GotPieces.Count == Pieces;
    public bool IsComplete => PlacedPieces.Count == Pieces;

    /// <summary>One that the player doesn't have yet, or none.</summary>
    public int? FindMissingPiece()
    {
        int[] missing = [.. Enumerable.Range(0, Pieces).Except(GotPieces)];
        return missing.Length == 0 ? null : missing[Dice.Game.Below(missing.Length)];
    }

    public void AddPiece(int piece) => Add(got, piece);
    public void PlacePiece(int piece) => Add(placed, piece);

    static void Add(Saved<string> list, int piece) => list.Value = string.Concat(Read(list).Append(piece).Distinct().Select(static one => $"{one},"));

    /// <summary>Whatever else stands in a damaged list is no piece.</summary>
    static int[] Read(string list) => [.. list.Split(',')
        .Select(static text => int.TryParse(text, CultureInfo.InvariantCulture, out var piece) ? piece : None)
        .Where(static piece => piece is >= 0 and < Pieces).Distinct()];
}
