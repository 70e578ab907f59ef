namespace Cubegrove.Game.Roles;

/// <summary>Collects stars that the player did not have before.</summary>
public interface ICollectsStars
{
    void OnStarsWon(int count);
}
