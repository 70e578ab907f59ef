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

    /// <summary>Returns the number of levels from the last gold level to the next: 20, but 10 for the first gold level.</summary>
    public int GetGoldLevelInterval() => GetNextGoldLevel() == goldLevels[0] ? 10 : 20;

    /// <summary>
    /// Returns the progress towards the next gold level for a player who has reached the given level:
    /// from 0 to <see cref="GetGoldLevelInterval"/>.
    /// </summary>
    public int GetProgress(int level) => Math.Clamp(level + GetGoldLevelInterval() - GetNextGoldLevel(), 0, GetGoldLevelInterval());

    /// <summary>Returns the first gold level whose chest hasn't been opened yet; 0 after the last one.</summary>
    public int GetNextGoldLevel() => goldLevels.FirstOrDefault(level => level > PlayerDataManager.Instance.inventory.hasGetProgressPrize);

    bool IsChestReached => GetNextGoldLevel() is > 0 and var next && ProgressManager.Instance.currentLevelIndex >= next;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [new(nameof(TreasureChestWindow), () => IsChestReached) { After = ShowOpened }];

    /// <summary>Removes the opened chest from the map, and shows the way to the next one.</summary>
    static void ShowOpened()
    {
        LevelMap.Instance?.UpdateLevels();
        MainGroup_Home.Instance?.AnimateGoldChest();
    }
}
