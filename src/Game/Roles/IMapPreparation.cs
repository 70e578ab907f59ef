namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers that are called first at each visit to the map, to fetch data from outside the game, such as rules and rankings.
/// </summary>
public interface IMapPreparation
{
    void PrepareForMap();
}
