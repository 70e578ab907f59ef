using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Map;

/// <summary>The level that the play button leads to: the next one on the way, or a round of those who have won them all.</summary>
static class PlayLevel
{
    public const string None = "关卡数据无效，无法进入";

    /// <summary>Yes, for players who have won all levels: another button leads them on.</summary>
    public static bool IsElsewhere => ClearanceManager.Instance.IsValid;

    public static LevelInfo? Find()
    {
        if (ClearanceManager.Instance is { IsValid: true, IsEnded: false } rounds) return rounds.GetCurrentLevelInfo();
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
        SimpleInfoTipWindow.Tell(RankingDataManager.Instance.GetMaxLevelValue() > ProgressManager.LevelCount ? "NewVersionTip" : "ClearanceDesc1");
    }
}
