namespace Cubegrove.Game.Roles;

/// <summary>Is called first at every visit to the map, to look for what may have changed outside of the game: rules, rankings.</summary>
public interface IPreparesForMap
{
    void PrepareForMap();
}
