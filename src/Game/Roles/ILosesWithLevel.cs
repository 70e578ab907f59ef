namespace Cubegrove.Game.Roles;

/// <summary>Loses something with a level that is lost, quit or broken off: a streak, what was collected in it.</summary>
public interface ILosesWithLevel
{
    /// <summary>It hears only of the level that the player has reached, not of older ones that are played again.</summary>
    bool OnlyMindsCurrentLevel => false;
    void OnLevelLost();
}
