using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Shows all drawings of a region side by side, as an overview for artists. Not part of the game.</summary>
sealed class RegionSheet : Space
{
    const int Columns = 5;
    const float Left = -270, Top = 420, Apart = 135, Below = 165;

    /// <param name="number">One-based number of the region. Numbers after the last region start again with the first one.</param>
    public RegionSheet(IReadOnlyList<MapRegion> regions, int number) : base(1 / 1.5f)
    {
        var region = regions[(number - 1) % regions.Count];
        Add(
            new Sprite("ui/blank") { Tint = region.Ground, Size = new(2000, 3000) },
            new Sprite("map/spot") { Tint = region.Light, Alpha = .5f, Scale = new(2) });
        var inScenes = region.Scenes.SelectMany(static scene => scene.Parts).Select(static part => part.Drawing);
        string[] names = [.. inScenes, .. region.Woods, .. region.Small, .. region.Flat, .. region.Fliers];
        foreach (var (i, name) in names.Distinct().Index())
        {
            var thing = new MapThing();
            thing.Show(name, new(Left + i % Columns * Apart, Top - i / Columns * Below), mirrored: false);
            var label = new Sheet { Position = thing.Position - new Vector2(0, 16) };
            Add(thing, label.With(Text("", Small).Show(name[(name.IndexOf('-') + 1)..])));
        }
    }
}
