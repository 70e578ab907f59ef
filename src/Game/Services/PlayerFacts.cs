using Cubegrove.Game.Board;
namespace Cubegrove.Game.Services;

/// <summary>What the services have to know about the player. Nobody is there yet.</summary>
static class PlayerFacts
{
    /// <summary>Counts from 0.</summary>
    public static int CurrentLevelIndex => 0;
    /// <summary>The number of the level that was chosen, else how many are won.</summary>
    public static int ShownLevel => GamePlay.mLevelInfo is { } level ? level.index + 1 : CurrentLevelIndex;
    public static int Gold => 0;
    public static bool IsAdsRemoved => false;
    public static bool IsNonPayer => true;
    /// <summary>How many moves were left when that level was first won; none before that.</summary>
    public static int? MovesLeftRecord(int levelIndex) => null;
}
