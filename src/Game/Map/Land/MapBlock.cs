using System.Numerics;
namespace Cubegrove.Game.Map.Land;

/// <summary>
/// How blocks of one shape look: ground, road, things and levels. There is one for each shape; it moves to whichever block is seen,
/// and dresses for it.
/// </summary>
public sealed class MapBlock : Node
{
    /// <summary>What lies over what, on all blocks together.</summary>
    public const int Ground = 0, Edge = 1, OnGround = 2, Road = 3, Bridge = 4, Standing = 5, Points = 6, Above = 7;

    /// <summary>So many it has of each, if it has the usual height and there is room.</summary>
    const int Sights = 2, Large = 18, Small = 16, Flat = 26, Spots = 12;

    readonly Sprite mGround = new("ui/blank") { Order = Ground }, mEdge = new("map/edge") { Order = Edge }, mRiver = new() { Order = Edge };
    readonly Sprite mBridge = new() { Order = Bridge }, mGate = new("map/gate") { Order = Standing };
    readonly Sprite[] mSpots = Sprites("map/spot", Spots), mFlat = Sprites("", Flat);
    readonly MapThing[] mThings = Many<MapThing>(Sights + Large + Small);
    readonly MapRoad mRoad;
    readonly LevelPoint[] mPoints;
    readonly Node[] parts;
    readonly Scatter scatter;

    /// <summary>Whose block it shows now, if any.</summary>
    public MapElement? Element { get; private set; }

    internal MapBlock(MapShape shape, Scatter scatter)
    {
        (Active, this.scatter) = (false, scatter);
        mRoad = new(shape) { Order = Road };
        mPoints = [.. shape.Points.Select((_, i) => new LevelPoint { Name = $"LvPoint-{i}", Order = Points })];
        Add(mGround, mEdge, mRiver, new Node { Order = OnGround }.With([.. mSpots, .. mFlat]), mRoad, mBridge, mGate);
        Add(new Node { Order = Standing }.With(mThings)).Add(mPoints);
        parts = [.. mSpots, .. mFlat, .. mThings, .. mPoints];
    }

    static Sprite[] Sprites(string image, int count) => [.. Enumerable.Range(0, count).Select(_ => new Sprite(image))];

    public void Show(MapElement element)
    {
        if (Element != element)
        {
            (Element, Position, Depth) = (element, new(0, element.Bottom), element.Number * .01f);     // higher up is further away
            Dress(element);
        }
        Active = true;
        for (var i = 0; i < mPoints.Length; i++) mPoints[i].Refresh(element.mStartIndex + i);
    }

    public void Hide() => Active = false;

    /// <summary>Most of a block is often out of sight; the heights are those of the map.</summary>
    public void Look(float lower, float upper)
    {
        const float highest = 190;                           // things reach that far up, and spots of ground to all sides
        (lower, upper) = (lower - Position.Y - highest, upper - Position.Y + highest);
        mRoad.View = (lower, upper);
        foreach (var part in parts) part.Seen = part.Position.Y > lower && part.Position.Y < upper;
    }

    void Dress(MapElement element)
    {
        var (region, light) = (element.Region, MapRegion.LightOn(element.Number));
        (mGround.Tint, mGround.Size, mGround.Position) = (Colour.Lit(region.Ground, light), new(MapShape.Width + 8, element.Height + 2), new(0, element.Height / 2));
        mRoad.Show(region.Road, element.IsMirrored, light);
        for (var i = 0; i < mPoints.Length; i++) mPoints[i].Position = element.Mirror(element.Shape.Points[i]);

        (mEdge.Active, mEdge.Tint) = (element.Seam == MapSeam.Border, mGround.Tint);
        mGate.Active = mEdge.Active;
        (mRiver.Image, mBridge.Image) = element.Seam == MapSeam.River ? ($"map/{region.River}", $"map/{region.Bridge}") : ("", "");
        mRiver.Tint = mBridge.Tint = mGate.Tint = light;

        scatter.Begin(element);
        KeepFree(element.Seam, 0);
        KeepFree(element.Next.Seam, element.Height);
        ScatterThings(region, light, element.Height);
        ScatterSpots(region, light, element.Height);
    }

    void KeepFree(MapSeam seam, float height)
    {
        if (seam != MapSeam.None) scatter.KeepFree(new(0, height), new(MapShape.Width, seam == MapSeam.River ? 80 : 50));
    }

    /// <summary>The large ones first: they need the most room.</summary>
    void ScatterThings(MapRegion region, uint light, float height)
    {
        List<(string Name, Vector2 Place)> found = [];
        Find(region.Sights, Sights, apart: 1);
        Find(region.Large, Large, apart: .62f, inside: .5f); // a wood goes on beyond the edge
        Find(region.Small, Small, apart: .9f, inside: 2);    // nobody shall sit on a tree, or walk out of the picture
        found.Sort(static (a, b) => b.Place.Y.CompareTo(a.Place.Y));
        for (var i = 0; i < mThings.Length; i++)
            if (i < found.Count) mThings[i].Show(found[i].Name, found[i].Place, scatter.Coin(), light);
            else mThings[i].Active = false;

        void Find(string[] names, int count, float apart, float inside = 1.4f)
        {
            for (var i = 0; i < count * height / MapShape.UsualHeight; i++)
                if (scatter.Deal(names, i) is var name && scatter.PlaceFor(name, apart, inside) is { } place) found.Add((name, place));
        }
    }

    void ScatterSpots(MapRegion region, uint light, float height)
    {
        for (var i = 0; i < mSpots.Length; i++)
        {
            var spot = mSpots[i];
            (spot.Tint, spot.Alpha) = (Colour.Lit(i % 3 == 0 ? region.Shade : region.Light, light), .5f);
            spot.Position = new(scatter.Between(-400, 400), scatter.Between(60, height - 60));
            spot.Scale = new(scatter.Between(.7f, 1.6f), scatter.Between(.5f, 1.1f));
        }
        for (var i = 0; i < mFlat.Length; i++)
        {
            mFlat[i].Active = i < Flat * height / MapShape.UsualHeight;
            (mFlat[i].Image, mFlat[i].Position) = (scatter.OneOf(region.Flat), new(scatter.Between(-360, 360), scatter.Between(30, height - 30)));
        }
    }
}
