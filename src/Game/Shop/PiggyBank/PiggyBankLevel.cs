namespace Cubegrove.Game.Shop;

/// <summary>A stage of the piggy bank. There are three groups of six; whoever has opened all of them goes on with the last group.</summary>
/// <param name="Name">Its place in the group.</param>
/// <param name="FullAmount">It never holds more coins than that.</param>
/// <param name="IsLevelUp">From here on the banks are larger.</param>
public sealed record PiggyBankLevel(int Name, int FullAmount, bool IsFree = false, bool IsLevelUp = false)
{
    public const int GroupSize = 6, LastGroup = 2 * GroupSize;

    public static readonly IReadOnlyList<PiggyBankLevel> All = [.. Group(800, next: 1000), .. Group(1000, next: 1200), .. Group(1200, next: 1200)];

    /// <summary>With so many coins it can be opened.</summary>
    public int CanBuyAmount => 500;

    static PiggyBankLevel[] Group(int full, int next) => [new(1, full), new(2, full), new(3, full), new(4, full), new(5, full, IsFree: true), new(6, next, IsLevelUp: next > full)];
}
