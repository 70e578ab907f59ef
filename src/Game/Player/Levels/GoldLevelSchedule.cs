using Cubegrove.Game.Map;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Player;

/// <summary>Certain levels are milestones: a chest waits there.</summary>
public sealed class GoldLevelSchedule : IOpensOnMap
{
    /// <summary>Counted from 0, like all levels.</summary>
    public static readonly IReadOnlyList<int> goldLevels = [9, .. Enumerable.Range(0, 999).Select(i => 29 + 20 * i)];

    public static GoldLevelSchedule Instance => RunningGame.Get<GoldLevelSchedule>();

    public void Init() => ProgressManager.Instance.MarkGoldLevels(goldLevels);

    /// <summary>So many levels lie between the last one and the next; the first comes sooner.</summary>
    public int GetGoldLevelInterval() => GetNextGoldLevel() == goldLevels[0] ? 10 : 20;

    /// <summary>How many levels of the way to the next gold level are won when the player has reached this one.</summary>
    public int GetProgress(int level) => Math.Clamp(level + GetGoldLevelInterval() - GetNextGoldLevel(), 0, GetGoldLevelInterval());

    /// <summary>The first one beyond the last chest that the player has opened; 0 after the last.</summary>
    public int GetNextGoldLevel() => goldLevels.FirstOrDefault(level => level > PlayerDataManager.Instance.inventory.hasGetProgressPrize);

    bool IsChestReached => GetNextGoldLevel() is > 0 and var next && ProgressManager.Instance.currentLevelIndex >= next;

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
        [new(nameof(TreasureChestWindow), () => IsChestReached) { After = static () => MainGroup_Home.Instance?.AnimateGoldChest() }];
}
