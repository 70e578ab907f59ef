namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers that fetch data from outside the game at each visit to the map, such as settings and rankings. They
/// are called before all others.
/// </summary>
public interface IMapPreparation
{
    void PrepareForMap();
}
