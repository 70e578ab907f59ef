using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Describes the player's situation at the time of a purchase, for the reports that the phone sends.</summary>
public sealed class PurchaseContextBuilder
{
    public static PurchaseContextBuilder Instance => RunningGame.Get<PurchaseContextBuilder>();

    /// <summary>Short code of the window that led to the purchase, such as "G0" or "L4". If empty, only the scene is reported.</summary>
    public string Tag { get; private set; } = "";

    public void SetTag(string tag) => Tag = tag;

    /// <summary>Returns twelve values, separated by commas.</summary>
    public string Build()
    {
        var (player, stats) = (PlayerDataManager.Instance, FeatureAndStrategyManager.Instance.mUserInfo);
        var isOnMap = LevelManager.Instance.targetScene == SceneId.level_Main;
        var level = isOnMap ? null : GamePlay.mLevelInfo;
        return string.Join(',',
            GameConfigTypeManager.Instance.GetConfigType(),
            isOnMap ? ProgressManager.Instance.currentLevelIndex : level?.index + 1 ?? 0,
            player.inventory.gold,
            player.ReportedLives,
            AppOpenCountManager.Instance.GetOpenCount(),
            stats.TotalOpenNum,
            (int)stats.DaysSinceInstall,
            stats.TodayPlayTime,
            stats.PassLvToday,
            stats.PayCount,
            level?.failCount ?? 0,
            Tag != "" ? Tag : isOnMap ? "L" : "G");
    }

    /// <summary>Opens the shop over a window in which the player lacks coins.</summary>
    /// <param name="code">The new <see cref="Tag"/>, or null to keep the current one.</param>
    public static void OpenShop(string from, string? code)
    {
        if (code != null) Instance.SetTag(code);
        PanelHelper.ShowPanel<ShopWindow>(_ => ShopWindow.TrackEntrance(from));
    }
}
