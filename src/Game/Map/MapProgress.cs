using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Progress as the map shows it. After a win it stays at the old level until the map has played its animations.</summary>
static class MapProgress
{
    /// <summary>Zero-based index of the last level that is shown as open. The avatar stands on this level.</summary>
    public static int ReachedLevel
    {
        get
        {
            var status = GamePlay.mGameStatus;
            return status.mapShownLevel < status.mapTargetLevel ? status.mapShownLevel : ProgressManager.Instance.currentLevelIndex;
        }
    }
}
