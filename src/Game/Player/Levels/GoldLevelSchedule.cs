using Cubegrove.Game.Map;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Player;

/// <summary>Defines the gold levels: milestones at which the player may open a chest.</summary>
public sealed class GoldLevelSchedule : IMapPopUpSource
{
    /// <summary>Zero-based indexes of the gold levels.</summary>
    public static readonly IReadOnlyList<int> goldLevels = [9, .. Enumerable.Range(0, 999).Select(i => 29 + 20 * i)];

    public static GoldLevelSchedule Instance => RunningGame.Get<GoldLevelSchedule>();

    public void Init() => ProgressManager.Instance.MarkGoldLevels(goldLevels);

    /// <summary>Number of levels between the last gold level and the next: 10 before the first gold level, 20 afterwards.</summary>
    public int GetGoldLevelInterval() => GetNextGoldLevel() == goldLevels[0] ? 10 : 20;

    /// <summary>Returns how many levels of the way to the next gold level are won when the player has reached this level.</summary>
    public int GetProgress(int level) => Math.Clamp(level + GetGoldLevelInterval() - GetNextGoldLevel(), 0, GetGoldLevelInterval());

    /// <summary>Returns the first gold level whose chest hasn't been opened yet; 0 after the last one.</summary>
    public int GetNextGoldLevel() => goldLevels.FirstOrDefault(level => level > PlayerDataManager.Instance.inventory.hasGetProgressPrize);

    bool IsChestReached => GetNextGoldLevel() is > 0 and var next && ProgressManager.Instance.currentLevelIndex >= next;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [new(nameof(TreasureChestWindow), () => IsChestReached) { After = static () => MainGroup_Home.Instance?.AnimateGoldChest() }];
}
