namespace Cubegrove.Game.Roles;

/// <summary>While it runs, the small games have no place there.</summary>
public interface ITakesPlaceOfGames
{
    bool IsValid { get; }
}
