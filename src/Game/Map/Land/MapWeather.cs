using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Map;

/// <summary>Snow, petals, fireflies: what fills the air of the region that is seen. The effect is named after it.</summary>
sealed class MapWeather() : Space(1 / 1.5f)
{
    /// <summary>The last bits have gone by then.</summary>
    const float Over = 9;

    MapRegion? region;
    Effect? weather;

    public void Show(MapRegion now)
    {
        if (region == now) return;
        region = now;
        weather?.Stop();
        weather?.Destroy(after: Over);
        weather = null;
        var name = $"map-{now.Name}";
        if (RunningGame.Current.Assets.Effects.Has(name)) Add(weather = new(name));
    }
}
