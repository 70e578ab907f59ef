namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers that react to a lost level, for example because it ends a winning streak. A level that the player leaves
/// is also lost.
/// </summary>
public interface ILevelLostListener
{
    /// <summary>If true, only the player's current level counts, not earlier levels that are played again.</summary>
    bool IgnoresReplayedLevels => false;
    void OnLevelLost();
}
