namespace Cubegrove.Game.Map;

partial class MapView
{
    protected readonly Scroll mScrollRect = new() { Wide = true, Tall = true };
    /// <summary>Gives the scroll its length; the land lies over it.</summary>
    readonly Node length = new();
    protected readonly World mContent = new(1 / 1.5f);
    readonly MapBlock[] mEntity_List;
    readonly MapSky mSky;
    readonly MapWeather mWeather = new();
    /// <summary>Turned things stick out at the sides. In a window wider than the stage that would be seen.</summary>
    readonly Mask mEdges = new() { Floats = true };
    /// <summary>Behind what stands over the map: nothing there seems to be cut off, and all can be read.</summary>
    readonly Picture mHaze = Haze();

    /// <param name="point">Makes a level that stands on it.</param>
    /// <param name="lowest">What lies below is never seen.</param>
    /// <param name="lessHaze">So much of it stays below the map: little stands over that there.</param>
    protected MapView(MapWay way, List<MapElement> blocks, float lowest, float top, Func<MapPoint> point, float lessHaze = 0)
    {
        (mHaze.Position.Y, mHazeBeside.Position.Y) = (-lessHaze, -lessHaze);
        (this.way, this.blocks, this.lowest, this.top) = (way, blocks, lowest, top);
        (Floats, Wide, Tall) = (true, true, true);
        var scatter = new Scatter();
        mEntity_List = [.. way.Shapes.Select(shape => new MapBlock(shape, scatter, point))];
        mContent.Add(mEntity_List);
        mContent.Add(mSky = new(way));
        Add(mScrollRect.With(length, mContent), mWeather, mEdges, new Node { Floats = true, Wide = true, Tall = true }.With(Shade().In(Top), mHaze.In(Bottom)));
    }

    static Picture Shade() => new("map/shade") { Wide = true, Height = 150, Scale = new(Backdrop.Larger, 1) };
    static Picture Haze() => new("map/haze") { Wide = true, Height = 300, Scale = new(Backdrop.Larger, 1) };
}
