using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Manages gold levels: bonus levels in which each collected gold piece is worth a coin. Knows their level files, and saves the coins
/// won in a gold level until the player is back on the map and gets them.
/// </summary>
public sealed class GoldLevelManager : IMapPopUpSource
{
    const int FirstFile = 20001;

    readonly Saved<int> goldNum = new("rundo_KeyGoldNum_GoldLevelManager"), adsGoldNum = new("rundo_KeyGoldNum_Ads_GoldLevelManager");

    public static GoldLevelManager Instance => RunningGame.Get<GoldLevelManager>();

    // ---- levels

    /// <summary>All gold levels by their index in the game.</summary>
    Dictionary<int, LevelInfo> Levels => field ??= Build().ToDictionary(static level => level.index);

    /// <summary>Returns null if the level with this index isn't a gold level.</summary>
    public LevelInfo? GetGoldLevel(int index) => Levels.GetValueOrDefault(index);

    /// <summary>Gives each gold level the next level file. After the last file it starts again with the first one.</summary>
    static IEnumerable<LevelInfo> Build()
    {
        var file = 0;
        foreach (var index in GoldLevelSchedule.goldLevels.TakeWhile(static index => index < ProgressManager.LevelCount))
        {
            var level = New(index, FirstFile + file++);
            if (!level.HasFile) (level, file) = (New(index, FirstFile), 1);
            yield return level;
        }
    }

    static LevelInfo New(int index, int file) => new()
    {
        index = index,
        displayName = $"{index + 1}",
        fileName = $"zvq_level_{file}",
        guideFileName = $"zvqguide_{file}",
        kind = LevelKind.gold_level,
    };

    // ---- coins of the last gold level

    /// <summary>Saves the coins that the player will get on the map.</summary>
    /// <param name="isDoubled">True if he has watched a video to get them twice.</param>
    public void KeepCoins(int coins, bool isDoubled = false)
    {
        coins = Math.Max(coins, 0);
        (goldNum.Value, adsGoldNum.Value) = (coins, isDoubled ? coins : 0);
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [new(nameof(MultiItemGetWindow), () => goldNum + adsGoldNum > 0) { SetUp = (window, _) => Pay((MultiItemGetWindow)window) }];

    void Pay(MultiItemGetWindow window)
    {
        var (coins, before) = (goldNum + adsGoldNum, PlayerDataManager.Instance.inventory.gold.Value);
        LevelRewards.GrantCoins(goldNum, isForVideo: false);
        LevelRewards.GrantCoins(adsGoldNum, isForVideo: true);
        KeepCoins(0);
        window.ShowRewards(Goods.Of(coins: coins).ToItems(), before, onClose: null);
    }
}
