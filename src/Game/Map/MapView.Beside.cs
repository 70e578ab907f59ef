namespace Cubegrove.Game.Map;

/// <summary>The land goes on at both sides of the stage, in windows that are too wide for it.</summary>
partial class MapView
{
    /// <summary>Those that are shown now; a window may lie over the first one.</summary>
    sealed class Layers
    {
        public readonly List<MapView> All = [];
    }

    internal static IReadOnlyList<MapView> AllShown => RunningGame.Get<Layers>().All;

    /// <summary>Drawn by the scenery. It is there as soon as somebody can see it.</summary>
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

    /// <summary>The heights between which the map is seen.</summary>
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
            if (land.Active) land.Look(lower, upper);
    }

    protected override void OnUpdate()
    {
        if (!Screen.HasSides) return;
        foreach (var land in lands)
            if (land.Active) land.Live();
    }
}
