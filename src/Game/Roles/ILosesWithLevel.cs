namespace Cubegrove.Game.Roles;

/// <summary>Loses something with a level that is lost, quit or broken off: a streak, what was collected in it.</summary>
public interface ILosesWithLevel
{
    /// <summary>Levels that are played again are nothing to it.</summary>
    bool OnlyMindsCurrentLevel => false;
    void OnLevelLost();
}
