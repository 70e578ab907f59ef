namespace Cubegrove.Game.Map;

/// <summary>
/// Node that shows a block of the map with its landscape, road and levels. There is one node for each shape of a block; it is reused for
/// all blocks of that shape, of which only one is visible at a time.
/// </summary>
public sealed class MapBlock : MapLand
{
    readonly Sprite mBridge = new() { Order = Bridge }, mGate = new("map/gate") { Order = Standing };
    readonly MapRoad mRoad;
    readonly MapPoint[] mPoints;

    internal MapBlock(MapShape shape, Scatter scatter, Func<MapPoint> point) : base(scatter, amount: 1, reach: MapShape.Width / 2)
    {
        mRoad = new(shape) { Order = Road };
        mPoints = [.. shape.Points.Select(_ => point())];
        foreach (var (i, level) in mPoints.Index()) (level.Name, level.Order) = ($"LvPoint-{i}", Points);
        Add(mRoad, mBridge, mGate).Add(mPoints);
        HideWhenOutside(mPoints);
    }

    private protected override void Refresh(MapElement element)
    {
        for (var i = 0; i < mPoints.Length; i++) mPoints[i].Refresh(element.mStartIndex + i);
    }

    public override void HideOutside(float lower, float upper)
    {
        base.HideOutside(lower, upper);
        mRoad.View = (lower - Position.Y, upper - Position.Y);
    }

    private protected override void Build(MapElement element, MapRegion region, uint light)
    {
        base.Build(element, region, light);
        mRoad.Show(region.Road, element.IsMirrored, light);
        for (var i = 0; i < mPoints.Length; i++) mPoints[i].Position = element.Mirror(element.Shape.Points[i]);
        mGate.Active = element.Seam == MapSeam.Border;
        mBridge.Image = element.Seam == MapSeam.River ? $"map/{region.Bridge}" : "";
        mBridge.Tint = mGate.Tint = light;
    }
}
