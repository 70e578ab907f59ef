namespace Cubegrove.Game.Roles;

/// <summary>While it runs, the small games have no place on the home screen.</summary>
public interface ITakesPlaceOfGames
{
    bool IsValid { get; }
}
