using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The level that the play button leads to: the next one on the way, or what an event puts in its place.</summary>
static class PlayLevel
{
    public const string None = "关卡数据无效，无法进入";

    static IReplacesWay? Event => Managers.All<IReplacesWay>().FirstOrDefault(static instead => instead.IsValid);

    /// <summary>An event has its own button there.</summary>
    public static bool IsElsewhere => Event != null;

    public static LevelInfo? Find()
    {
        if (Event is { IsEnded: false } instead) return instead.GetCurrentLevelInfo();
        var progress = ProgressManager.Instance;
        return progress.GetMadeLevel(progress.currentLevelIndex);
    }

    public static void Open()
    {
        if (Find() is { } level)
        {
            PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));
            return;
        }
        Log.Error(None);
        SimpleInfoTipWindow.Tell(Managers.All<IKnowsNewestLevel>().Any(static ranking => ranking.HighestLevel > ProgressManager.LevelCount) ? "NewVersionTip" : "ClearanceDesc1");
    }
}
