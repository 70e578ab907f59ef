using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>The land of a block: its ground, with what lies and stands on it. Beside the map, in wide windows, there is more of it, without a road.</summary>
public class MapLand : Node
{
    /// <summary>What lies over what, on all blocks together.</summary>
    public const int Ground = 0, Edge = 1, OnGround = 2, Road = 3, Bridge = 4, Standing = 5, Points = 6, Above = 7;

    /// <summary>So many it has of each, if it has the usual height and there is room.</summary>
    const int Groups = 4, Woods = 5, TreesInWood = 9, Patches = 5, Flat = 26, Spots = 14;
    const int MostThings = 90;
    /// <summary>Rivers and edges are drawn that long; in a mirror they join themselves.</summary>
    const float RiverLength = 1160 / 1.5f;
    /// <summary>Half of a spot's width, with its soft edge.</summary>
    const float SpotWidth = 148;

    readonly Sprite mGround = new("ui/blank") { Order = Ground };
    readonly Sprite[] mEdges, mRivers, mSpots, mFlat;
    readonly MapThing[] mThings;
    readonly List<Node> parts = [];
    readonly Scatter scatter;
    /// <summary>How many times as much there is of everything, and how far it reaches to both sides.</summary>
    readonly int more;
    readonly float reach;

    /// <summary>What reaches over the sides of the map: it goes on beside it.</summary>
    readonly List<Scatter.Placed> crossing = [];
    /// <summary>The block of the map, for the land beside it.</summary>
    MapLand? inner;

    /// <summary>Whose block it shows now, if any.</summary>
    public MapElement? Element { get; private set; }

    private protected MapLand(Scatter scatter, int more, float reach)
    {
        (Active, this.scatter, this.more, this.reach) = (false, scatter, more, reach);
        (mEdges, mRivers) = (Across("map/edge"), Across(""));
        (mSpots, mFlat, mThings) = (Sprites("map/spot", Spots * more), Sprites("", Flat * more), Many<MapThing>(MostThings * more));
        Add(mGround).Add(mEdges).Add(mRivers).Add(new Node { Order = OnGround }.With([.. mSpots, .. mFlat]), new Node { Order = Standing }.With(mThings));
        parts.AddRange([.. mSpots, .. mFlat, .. mThings]);
    }

    /// <summary>Beside the map: quieter than the map itself.</summary>
    internal MapLand(Scatter scatter) : this(scatter, more: 2, reach: 1.5f * RiverLength) { }

    private protected void CanBeOutOfSight(IEnumerable<Node> more) => parts.AddRange(more);

    static Sprite[] Sprites(string image, int count) => [.. Enumerable.Range(0, count).Select(_ => new Sprite(image))];

    Sprite[] Across(string image) =>
        [.. (reach > MapShape.Width ? (int[])[0, -1, 1] : [0]).Select(side => new Sprite(image) { Order = Edge, Position = new(side * (RiverLength - 1), 0), Scale = new(side == 0 ? 1 : -1, 1) })];

    public void Show(MapElement element, MapLand? map = null)
    {
        inner = map;
        if (Element != element)
        {
            (Element, Position, Depth) = (element, new(0, element.Bottom), element.Number * .01f);     // higher up is further away
            Dress(element, element.Region, MapRegion.LightOn(element.Number));
        }
        Active = true;
        Refresh(element);
    }

    public void Hide() => Active = false;

    internal void Live()
    {
        foreach (var thing in mThings)
            if (thing is { Active: true, Seen: true }) thing.Live();
    }

    private protected virtual void Refresh(MapElement element) { }

    /// <summary>Most of a block is often out of sight; the heights are those of the map.</summary>
    public virtual void Look(float lower, float upper)
    {
        const float highest = 250;                           // things reach that far up, and spots of ground to all sides
        (lower, upper) = (lower - Position.Y - highest, upper - Position.Y + highest);
        foreach (var part in parts) part.Seen = part.Position.Y > lower && part.Position.Y < upper;
    }

    private protected virtual void Dress(MapElement element, MapRegion region, uint light)
    {
        var ground = element.Ground;
        (mGround.Tint, mGround.Size, mGround.Position) = (ground, new(2 * reach + 8, element.Height + 2), new(0, element.Height / 2));
        foreach (var edge in mEdges) (edge.Active, edge.Tint) = (element.Seam == MapSeam.Border, ground);
        foreach (var river in mRivers) (river.Image, river.Tint) = (element.Seam == MapSeam.River ? $"map/{region.River}" : "", light);

        scatter.Begin(element, reach);
        if (more > 1) scatter.KeepFree(new(0, element.Height / 2), new(MapShape.Width / 2 + 34, element.Height));
        KeepFree(element.Seam, 0);
        KeepFree(element.Next.Seam, element.Height);
        Compose(region, light, element.Height);
        ScatterFlat(region, element.Height);
    }

    void KeepFree(MapSeam seam, float height)
    {
        if (seam != MapSeam.None) scatter.KeepFree(new(0, height), new(reach, seam == MapSeam.River ? 80 : 50));
    }

    /// <summary>Small scenes in the bends of the road, woods at the sides, open ground between them.</summary>
    void Compose(MapRegion region, uint light, float height)
    {
        var spots = 0;
        var part = height / MapShape.UsualHeight;
        if (inner != null)
            foreach (var spot in inner.mSpots)
                if (MathF.Abs(spot.Position.X) + SpotWidth * spot.Scale.X > MapShape.Width / 2) Lay(spot.Position, spot.Tint, spot.Scale);
        for (var i = 0; i < Groups * more * part; i++)
            if (scatter.Place(scatter.Deal(region.Scenes, i)) is { } ground) Spot(ground, region.Light, new(1.7f, 1.05f));
        var woods = Woods * more * part;
        for (var i = 0; i < woods; i++)
        {
            var middle = new Vector2((i % 2 * 2 - 1) * scatter.Between(270, more > 1 ? reach : 360), height * (i + scatter.Between(.2f, .8f)) / woods);
            Spot(middle, region.Shade, new(1.5f, 1.3f));
            for (var tree = 0; tree < TreesInWood; tree++) scatter.PlaceNear(middle, new(110, 105), scatter.Deal(region.Woods, tree), region.Density, isWood: true);
        }
        for (var i = 0; i < Patches * more * part; i++)
        {
            var middle = new Vector2(scatter.Between(40 - reach, reach - 40), scatter.Between(40, height - 40));
            for (var few = 0; few < 3; few++) scatter.PlaceNear(middle, new(55, 40), scatter.Deal(region.Small, i), apart: 1, isWood: false);
        }
        while (spots < mSpots.Length) Spot(new(scatter.Between(-reach, reach), scatter.Between(60, height - 60)), region.Light, new(scatter.Between(.5f, 1), scatter.Between(.3f, .6f)));

        if (inner != null) scatter.Things.AddRange(inner.crossing);
        crossing.Clear();
        crossing.AddRange(scatter.Things.Where(static thing => MathF.Abs(thing.Place.X) + MapThing.Extent(thing.Drawing, thing.Size).Half.X > MapShape.Width / 2));
        scatter.Things.Sort(static (a, b) => b.Place.Y.CompareTo(a.Place.Y));
        for (var i = 0; i < mThings.Length; i++)
            if (i < scatter.Things.Count && scatter.Things[i] is var thing) mThings[i].Show(thing.Drawing, thing.Place, thing.IsMirrored, thing.Size, light);
            else mThings[i].Active = false;

        void Spot(Vector2 place, uint colour, Vector2 size)
        {
            if (inner != null) place.X = MathF.CopySign(MathF.Max(MathF.Abs(place.X), MapShape.Width / 2 + SpotWidth * size.X), place.X);
            Lay(place, Colour.Lit(colour, light), size);
        }

        void Lay(Vector2 place, uint tint, Vector2 size)
        {
            if (spots < mSpots.Length && mSpots[spots++] is var spot) (spot.Position, spot.Scale, spot.Tint, spot.Alpha) = (place, size, tint, .6f);
        }
    }

    void ScatterFlat(MapRegion region, float height)
    {
        const float half = 30;
        for (var i = 0; i < mFlat.Length; i++)
        {
            var flat = mFlat[i];
            (flat.Image, flat.Position) = (scatter.OneOf(region.Flat), new(scatter.Between(half - reach, reach - half), scatter.Between(half, height - half)));
            flat.Active = i < mFlat.Length * height / MapShape.UsualHeight && (inner == null || MathF.Abs(flat.Position.X) > MapShape.Width / 2 + half);
        }
    }
}
