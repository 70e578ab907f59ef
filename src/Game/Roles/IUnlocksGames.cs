namespace Cubegrove.Game.Roles;

/// <summary>Opens small games at certain levels.</summary>
public interface IUnlocksGames
{
    /// <summary>Yes, if one opens at the level that was just reached.</summary>
    bool UnlockByLevel(int levelIndex);
}
