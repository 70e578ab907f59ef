namespace Cubegrove.Game.Roles;

/// <summary>Something from outside may have changed since the last visit: rules, rankings that may be asked for once.</summary>
public interface IPreparesForMap
{
    void PrepareForMap();
}
