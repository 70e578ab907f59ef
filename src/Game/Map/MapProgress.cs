using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The player's progress as the map shows it: a win is included only after the map has played its animations.</summary>
static class MapProgress
{
    /// <summary>Zero-based index of the highest level that the map shows as unlocked. The avatar stands beside it.</summary>
    public static int ReachedLevel
    {
        get
        {
            var status = GamePlay.mGameStatus;
            return status.mapShownLevel < status.mapTargetLevel ? status.mapShownLevel : ProgressManager.Instance.currentLevelIndex;
        }
    }
}
