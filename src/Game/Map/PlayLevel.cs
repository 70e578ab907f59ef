using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Map;

/// <summary>
/// Finds the level that the play button starts: the next one on the map, or a level of the clearance event for players who have won all
/// levels of the map.
/// </summary>
static class PlayLevel
{
    public const string NoLevelError = "关卡数据无效，无法进入";

    /// <summary>True while the clearance event is available to the player. Its button then replaces the play button.</summary>
    public static bool IsClearance => ClearanceManager.Instance.IsValid;

    public static LevelInfo? Find()
    {
        if (ClearanceManager.Instance is { IsValid: true, IsEnded: false } rounds) return rounds.GetCurrentLevelInfo();
        var progress = ProgressManager.Instance;
        return progress.GetMadeLevel(progress.currentLevelIndex);
    }

    /// <summary>
    /// Opens the preview of the level. No further windows open by themselves, because they would cover it. During the clearance event,
    /// players who haven't joined it see the invitation instead, and after its end the result.
    /// </summary>
    public static void Open()
    {
        LevelMapLoaded.Instance?.FinishChainStay();
        if (IsClearance && ClearanceManager.Instance is not { HasGroup: true, IsEnded: false })
        {
            ((IHomeEntrySource)ClearanceManager.Instance).OnTapped();
            return;
        }
        if (Find() is { } level)
        {
            PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));
            return;
        }
        Log.Error(NoLevelError);
        var hasNewerVersion = RankingDataManager.Instance.GetMaxLevelValue() > ProgressManager.LevelCount;
        SimpleInfoTipWindow.Tell(hasNewerVersion ? "NewVersionTip" : "ClearanceDesc1");
    }
}
