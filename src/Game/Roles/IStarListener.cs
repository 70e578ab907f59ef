namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that count newly won stars. Stars of an earlier win of the same level don't count again.</summary>
public interface IStarListener
{
    void OnStarsWon(int count);
}
