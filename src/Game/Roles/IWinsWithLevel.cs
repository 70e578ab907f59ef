namespace Cubegrove.Game.Roles;

/// <summary>Hears of every level that is won for the first time.</summary>
public interface IWinsWithLevel
{
    void OnLevelWon(int stars);
}
