using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Describes the player at the moment of a purchase, for the host's own reports.</summary>
public sealed class PurchaseContextBuilder
{
    const int LivesWithoutEnd = 99;

    public static PurchaseContextBuilder Instance => RunningGame.Get<PurchaseContextBuilder>();

    /// <summary>A short code for what made the player buy: "G0", "L4". Without one only the scene is told.</summary>
    public string Tag { get; private set; } = "";

    public void SetTag(string tag) => Tag = tag;

    /// <summary>Twelve fields, parted by commas.</summary>
    public string Build()
    {
        var (player, stats) = (PlayerDataManager.Instance, FeatureAndStrategyManager.Instance.mUserInfo);
        var isOnMap = LevelManager.Instance.targetScene == SceneId.level_Main;
        var level = isOnMap ? null : GamePlay.mLevelInfo;
        return string.Join(',',
            GameConfigTypeManager.Instance.GetConfigType(),
            isOnMap ? ProgressManager.Instance.currentLevelIndex : level?.index + 1 ?? 0,
            player.inventory.gold,
            Clock.Now < player.GetInfiniteLifeEnd() ? LivesWithoutEnd : player.inventory.live,
            AppOpenCountManager.Instance.GetOpenCount(),
            stats.TotalOpenNum,
            (int)stats.DaysSinceInstall,
            stats.TodayPlayTime,
            stats.PassLvToday,
            stats.PayCount,
            level?.failCount ?? 0,
            Tag != "" ? Tag : isOnMap ? "L" : "G");
    }

    /// <summary>For a window in which coins are missing. It stays open beneath.</summary>
    /// <param name="code">None keeps the one before.</param>
    public static void OpenShop(string from, string? code)
    {
        if (code != null) Instance.SetTag(code);
        PanelHelper.ShowPanel<ShopWindow>(_ => ShopWindow.TrackEntrance(from));
    }
}
