namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that lose something, such as a winning streak, when a level is lost or quit.</summary>
public interface ILevelLostListener
{
    /// <summary>If true, only the player's current level counts, not earlier levels that are played again.</summary>
    bool IgnoresReplayedLevels => false;
    void OnLevelLost();
}
