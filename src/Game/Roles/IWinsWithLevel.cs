namespace Cubegrove.Game.Roles;

/// <summary>Goes on with every level that is won for the first time.</summary>
public interface IWinsWithLevel
{
    void OnLevelWon(int stars);
}
