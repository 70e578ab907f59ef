using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>A level that was just won is shown on the map a little later than it is reached.</summary>
static class MapProgress
{
    /// <summary>Up to here the map shows its levels as open, and here the avatar stands.</summary>
    public static int ReachedLevel => GamePlay.mGameStatus is var status && status.mapShownLevel < status.mapTargetLevel ? status.mapShownLevel : ProgressManager.Instance.currentLevelIndex;
}
