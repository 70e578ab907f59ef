namespace Cubegrove.Game.Map;

partial class MapView
{
    protected readonly Scroll mScrollRect = new() { Wide = true, Tall = true };
    /// <summary>Empty node with the height of the whole map, which defines the scroll range.</summary>
    readonly Node length = new();
    protected readonly World mContent = new(1 / 1.5f);
    readonly MapBlock[] mEntity_List;
    readonly MapSky mSky;
    readonly MapWeather mWeather = new();
    /// <summary>Cuts off the map at the sides of the stage. Turned drawings would reach into the areas beside it in wide windows.</summary>
    readonly Mask mEdges = new() { Floats = true };
    /// <summary>Tints the lower end of the map, so that the buttons over it can be read.</summary>
    readonly Picture mHaze = Haze();

    /// <param name="point">Creates a level point.</param>
    /// <param name="lowest">Lowest visible height, in map units.</param>
    /// <param name="lessHaze">Number of units by which the haze is moved down, for maps with few buttons at the bottom.</param>
    protected MapView(MapWay way, List<MapElement> blocks, float lowest, float top, Func<MapPoint> point, float lessHaze = 0)
    {
        (mHaze.Position.Y, mHazeBeside.Position.Y) = (-lessHaze, -lessHaze);
        (this.way, this.blocks, this.lowest, this.top) = (way, blocks, lowest, top);
        (Floats, Wide, Tall) = (true, true, true);
        var scatter = new Scatter();
        mEntity_List = [.. way.Shapes.Select(shape => new MapBlock(shape, scatter, point))];
        mContent.Add(mEntity_List);
        mContent.Add(mSky = new(way));
        var shades = new Node { Floats = true, Wide = true, Tall = true }.With(Shade().In(Top), mHaze.In(Bottom));
        Add(mScrollRect.With(length, mContent), mWeather, mEdges, shades);
    }

    static Picture Shade() => new("map/shade") { Wide = true, Height = 150, Scale = new(Backdrop.Larger, 1) };
    static Picture Haze() => new("map/haze") { Wide = true, Height = 300, Scale = new(Backdrop.Larger, 1) };
}
