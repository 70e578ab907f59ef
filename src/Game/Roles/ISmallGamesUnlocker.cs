namespace Cubegrove.Game.Roles;

/// <summary>Implemented by the manager that unlocks small games at certain levels.</summary>
public interface ISmallGamesUnlocker
{
    /// <summary>Returns true if a small game is unlocked at the level that was just reached.</summary>
    bool UnlockByLevel(int levelIndex);
}
