using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Map;

/// <summary>
/// Particle effect of the visible region, such as snow, petals or fireflies. The name of the effect consists of "map-" and the name of the
/// region.
/// </summary>
sealed class MapWeather() : Space(1 / 1.5f)
{
    /// <summary>Seconds until the last particles of a stopped effect are gone.</summary>
    const float FadeSeconds = 9;

    MapRegion? region;
    Effect? weather;

    public void Show(MapRegion now)
    {
        if (region == now) return;
        region = now;
        weather?.Stop();
        weather?.Destroy(after: FadeSeconds);
        weather = null;
        var name = $"map-{now.Name}";
        if (RunningGame.Current.Assets.Effects.Has(name)) Add(weather = new(name));
    }
}
