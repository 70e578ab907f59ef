using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Everything that a region has, side by side on its ground, for those who draw it. Players never see it.</summary>
sealed class RegionSheet : Space
{
    const int Columns = 5;
    const float Left = -270, Top = 420, Apart = 135, Below = 165;

    /// <param name="number">Counts from 1, and begins anew after the last.</param>
    public RegionSheet(IReadOnlyList<MapRegion> regions, int number) : base(1 / 1.5f)
    {
        var region = regions[(number - 1) % regions.Count];
        Add(new Sprite("ui/blank") { Tint = region.Ground, Size = new(2000, 3000) }, new Sprite("map/spot") { Tint = region.Light, Alpha = .5f, Scale = new(2) });
        foreach (var (i, name) in region.Scenes.SelectMany(static scene => scene.Parts).Select(static part => part.Drawing).Concat(region.Woods).Concat(region.Small).Concat(region.Flat).Concat(region.Fliers).Distinct().Index())
        {
            var thing = new MapThing();
            thing.Show(name, new(Left + i % Columns * Apart, Top - i / Columns * Below), mirrored: false);
            Add(thing, new Sheet { Position = thing.Position - new Vector2(0, 16) }.With(Text("", Small).Show(name[(name.IndexOf('-') + 1)..])));
        }
    }
}
