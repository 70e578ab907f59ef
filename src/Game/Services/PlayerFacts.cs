using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Services;

/// <summary>What the services have to know about the player.</summary>
static class PlayerFacts
{
    static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Counts from 0.</summary>
    public static int CurrentLevelIndex => ProgressManager.Instance.currentLevelIndex;
    /// <summary>The number of the level that was chosen, else how many are won.</summary>
    public static int ShownLevel => GamePlay.mLevelInfo is { } level ? level.index + 1 : CurrentLevelIndex;
    public static int Gold => Player.inventory.gold;
    public static bool IsAdsRemoved => Player.inventory.IsAdsRemoved();
    public static bool IsNonPayer => Player.IsNonPayer();
    /// <summary>In dollars.</summary>
    public static float PaidTotal => Player.inventory.GetUserTotalCash();
    /// <summary>How many moves were left when that level was first won; none before that.</summary>
    public static int? MovesLeftRecord(int levelIndex) => ProgressManager.Instance.GetLevelInfo(levelIndex) is { movesLeftRecord: >= 0 and var moves } ? moves : null;
}
