namespace Cubegrove.Game.Map;

partial class MapView
{
    protected readonly Scroll mScrollRect = new() { Wide = true, Tall = true };
    /// <summary>Empty node with the height of the whole map. It defines how far the map can be scrolled.</summary>
    readonly Node scrollRange = new();
    protected readonly World mContent = new(1 / 1.5f);
    readonly MapBlock[] mEntity_List;
    readonly MapSky mOverlay;
    readonly MapWeather mWeather = new();
    /// <summary>Cuts off the map at the sides of the stage in wide windows, where pictures could reach beyond them.</summary>
    readonly Mask mEdges = new() { Floats = true };
    /// <summary>Covers the lower end of the view with a haze, so that the buttons in front of it are easy to read.</summary>
    readonly Picture mHaze = Haze();

    /// <param name="lowest">Lower end of the visible map, in map units.</param>
    /// <param name="top">Upper end of the visible map, in map units.</param>
    /// <param name="point">Creates the button of a level.</param>
    /// <param name="lessHaze">Distance by which the haze is moved down, for maps with fewer buttons at the bottom.</param>
    protected MapView(MapWay way, List<MapElement> blocks, float lowest, float top, Func<MapPoint> point, float lessHaze = 0)
    {
        (mHaze.Position.Y, mHazeBeside.Position.Y) = (-lessHaze, -lessHaze);
        (this.way, this.blocks, this.lowest, this.top) = (way, blocks, lowest, top);
        (Floats, Wide, Tall) = (true, true, true);
        var scatter = new Scatter();
        mEntity_List = [.. way.Shapes.Select(shape => new MapBlock(shape, scatter, point))];
        mContent.Add(mEntity_List);
        mContent.Add(mOverlay = new(way));
        var shades = new Node { Floats = true, Wide = true, Tall = true }.With(Shade().In(Top), mHaze.In(Bottom));
        Add(mScrollRect.With(scrollRange, mContent), mWeather, mEdges, shades);
    }

    static Picture Shade() => new("map/shade") { Wide = true, Height = 150, Scale = new(Backdrop.Larger, 1) };
    static Picture Haze() => new("map/haze") { Wide = true, Height = 300, Scale = new(Backdrop.Larger, 1) };
}
