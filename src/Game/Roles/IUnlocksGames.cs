namespace Cubegrove.Game.Roles;

/// <summary>Opens small games at certain levels.</summary>
public interface IUnlocksGames
{
    /// <summary>Yes: the level that was just reached has opened one.</summary>
    bool UnlockByLevel(int levelIndex);
}
