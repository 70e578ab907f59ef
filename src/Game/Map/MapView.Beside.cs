namespace Cubegrove.Game.Map;

/// <summary>In windows that are wider than the stage, continues the landscape of the map to the left and right of the stage.</summary>
partial class MapView
{
    /// <summary>All visible maps. There can be several, because the map of an event opens in a window over the main map.</summary>
    sealed class VisibleMaps
    {
        public readonly List<MapView> All = [];
    }

    internal static IReadOnlyList<MapView> AllShown => RunningGame.Get<VisibleMaps>().All;

    /// <summary>Landscape at the sides of the stage. Null until the window has been wider than the stage.</summary>
    public Node? Beside { get; private set; }

    readonly World world = new(1 / 1.5f);
    readonly Picture mHazeBeside = Haze();
    MapLand[] lands = [];

    void ShowSides() => RunningGame.Get<VisibleMaps>().All.Add(this);

    void HideSides()
    {
        RunningGame.Get<VisibleMaps>().All.Remove(this);
        Beside?.Remove();
    }

    /// <summary>Updates the landscape at the sides.</summary>
    /// <param name="lower">Lower end of the visible part of the map, in map units.</param>
    /// <param name="upper">Upper end of the visible part of the map, in map units.</param>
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
