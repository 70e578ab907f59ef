namespace Cubegrove.Game.Shop;

/// <summary>
/// A stage of the piggy bank. Each opened bank leads to the next stage. There are three groups of six stages; the last group repeats.
/// </summary>
/// <param name="Name">Number of the stage within its group.</param>
/// <param name="FullAmount">Maximum number of coins in the bank.</param>
/// <param name="IsLevelUp">True if this bank and the following ones hold more coins than the earlier ones.</param>
public sealed record PiggyBankLevel(int Name, int FullAmount, bool IsFree = false, bool IsLevelUp = false)
{
    public const int GroupSize = 6, LastGroup = 2 * GroupSize;

    public static readonly IReadOnlyList<PiggyBankLevel> All =
        [.. Group(800, next: 1000), .. Group(1000, next: 1200), .. Group(1200, next: 1200)];

    /// <summary>Number of coins from which the bank can be opened.</summary>
    public int CanBuyAmount => 500;

    static PiggyBankLevel[] Group(int full, int next) =>
    [
        new(1, full),
        new(2, full),
        new(3, full),
        new(4, full),
        new(5, full, IsFree: true),
        new(6, next, IsLevelUp: next > full),
    ];
}
