namespace Cubegrove.Game.Map;

/// <summary>Continues the land at both sides of the stage in windows that are wider than the stage.</summary>
partial class MapView
{
    /// <summary>Maps that are shown now. A window with a map of its own may lie over the main map.</summary>
    sealed class Layers
    {
        public readonly List<MapView> All = [];
    }

    internal static IReadOnlyList<MapView> AllShown => RunningGame.Get<Layers>().All;

    /// <summary>Land at the sides of the stage, which the scenery draws. Null until the window is wide enough for it.</summary>
    public Node? Beside { get; private set; }

    readonly World world = new(1 / 1.5f);
    readonly Picture mHazeBeside = Haze();
    MapLand[] lands = [];

    void ShowSides() => RunningGame.Get<Layers>().All.Add(this);

    void HideSides()
    {
        RunningGame.Get<Layers>().All.Remove(this);
        Beside?.Remove();
    }

    /// <summary>Updates the land at the sides. Both heights are in map units and limit the visible part of the map.</summary>
    void ShowBeside(float lower, float upper)
    {
        if (!Screen.HasSides) return;
        if (Beside == null)
        {
            var scatter = new Scatter();
            lands = [.. way.Shapes.Select(_ => new MapLand(scatter))];
            world.Add(lands);
            Beside = new Node { Wide = true, Tall = true }.With(world, Shade().In(Top), mHazeBeside.In(Bottom));
        }
        (world.Camera.Size, world.Camera.Position.Y) = ((upper - lower) / 2, (upper + lower) / 2);
        for (var i = 0; i < lands.Length; i++)
            if (mEntity_List[i] is { Active: true, Element: { } element } block) lands[i].Show(element, block);
            else lands[i].Hide();
        foreach (var land in lands)
            if (land.Active) land.HideOutside(lower, upper);
    }

    protected override void OnUpdate()
    {
        if (!Screen.HasSides) return;
        foreach (var land in lands)
            if (land.Active) land.Animate();
    }
}
