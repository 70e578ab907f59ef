using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Services;

/// <summary>Shortcuts to facts about the player that services, offers and reports need.</summary>
static class PlayerFacts
{
    static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Zero-based index of the level after the last won one.</summary>
    public static int CurrentLevelIndex => ProgressManager.Instance.currentLevelIndex;
    /// <summary>Number of the chosen level, counted from 1, or the number of levels won if none is chosen.</summary>
    public static int ShownLevel => GamePlay.mLevelInfo is { } level ? level.index + 1 : CurrentLevelIndex;
    public static int Gold => Player.inventory.gold;
    public static bool IsAdsRemoved => Player.inventory.IsAdsRemoved();
    public static bool IsNonPayer => Player.IsNonPayer();
    /// <summary>Sum of all payments in dollars.</summary>
    public static float PaidTotal => Player.inventory.GetUserTotalCash();

    /// <summary>Returns how many moves were left when the player first won the level, or null if it wasn't won yet.</summary>
    public static int? MovesLeftRecord(int levelIndex) =>
        ProgressManager.Instance.GetLevelInfo(levelIndex) is { movesLeftRecord: >= 0 and var moves } ? moves : null;
}
