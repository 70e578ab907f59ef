using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>Levels in which each piece of gold is a coin: from which file each is played, and what was won in them. The map pays it.</summary>
public sealed class GoldLevelManager : IOpensOnMap
{
    const int FirstFile = 20001;

    readonly Saved<int> goldNum = new("rundo_KeyGoldNum_GoldLevelManager"), adsGoldNum = new("rundo_KeyGoldNum_Ads_GoldLevelManager");

    public static GoldLevelManager Instance => RunningGame.Get<GoldLevelManager>();

    // ---- the levels, by their index

    Dictionary<int, LevelInfo> Levels => field ??= Build().ToDictionary(static level => level.index);

    public LevelInfo? GetGoldLevel(int index) => Levels.GetValueOrDefault(index);

    /// <summary>They take one file after the other, and begin anew when there is none left.</summary>
    static IEnumerable<LevelInfo> Build()
    {
        var file = 0;
        foreach (var index in GoldLevelSchedule.goldLevels.TakeWhile(static index => index < ProgressManager.LevelCount))
        {
            var level = New(index, FirstFile + file++);
            if (!level.IsMade) (level, file) = (New(index, FirstFile), 1);
            yield return level;
        }
    }

    static LevelInfo New(int index, int file) =>
        new() { index = index, displayName = $"{index + 1}", fileName = $"zvq_level_{file}", guideFileName = $"zvqguide_{file}", kind = LevelKind.gold_level };

    // ---- the coins of the last one

    /// <param name="isDoubled">A video brings the same once more.</param>
    public void KeepCoins(int coins, bool isDoubled = false) => (goldNum.Value, adsGoldNum.Value) = (Math.Max(coins, 0), isDoubled ? Math.Max(coins, 0) : 0);

    IEnumerable<Occasion> IOpensOnMap.Occasions =>
        [new(nameof(MultiItemGetWindow), () => goldNum + adsGoldNum > 0) { SetUp = (window, _) => Pay((MultiItemGetWindow)window) }];

    void Pay(MultiItemGetWindow window)
    {
        var (coins, before) = (goldNum + adsGoldNum, PlayerDataManager.Instance.inventory.gold.Value);
        LevelRewards.GrantCoins(goldNum, doubled: false);
        LevelRewards.GrantCoins(adsGoldNum, doubled: true);
        KeepCoins(0);
        window.ShowRewards(Goods.Of(coins: coins).ToItems(), before, onClose: null);
    }
}
