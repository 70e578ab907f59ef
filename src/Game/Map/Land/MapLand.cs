using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>
/// Landscape of a block: the ground with everything that lies and stands on it. In wide windows, landscape without a road also fills the
/// areas to the left and right of the map.
/// </summary>
public class MapLand : Node
{
    /// <summary>Drawing order of the layers. A layer of one block is drawn before the next layer of any block.</summary>
    public const int Ground = 0, Edge = 1, OnGround = 2, Road = 3, Bridge = 4, Standing = 5, Points = 6, Above = 7;

    /// <summary>How many things of each kind are placed on a block of the usual height, if there is enough room.</summary>
    const int Scenes = 4, Woods = 5, TreesInWood = 9, Patches = 5, Flat = 26, Spots = 14;
    const int MostThings = 90;
    /// <summary>Width of the drawings of rivers and edges, in map units. Mirrored copies continue them at both sides.</summary>
    const float RiverLength = 1160 / 1.5f;
    /// <summary>Half of the width of a coloured spot on the ground, including its soft edge.</summary>
    const float HalfSpotWidth = 148;

    readonly Sprite mGround = new("ui/blank") { Order = Ground };
    readonly Sprite[] mEdges, mRivers, mSpots, mFlat;
    readonly MapThing[] mThings;
    readonly List<Node> parts = [];
    readonly Scatter scatter;
    /// <summary>Factor for the number of things: 2 for the landscape beside the map, which is larger.</summary>
    readonly int amount;
    /// <summary>Distance from the middle of the map to the left and right end of this landscape, in map units.</summary>
    readonly float reach;

    /// <summary>
    /// Things that extend beyond the sides of the map. The landscape beside the map shows them again, so that they aren't cut off.
    /// </summary>
    readonly List<Scatter.Placed> crossing = [];
    /// <summary>Block of the map that this landscape continues to the left and right. Null if this is a block of the map itself.</summary>
    MapLand? inner;
    int usedSpots;

    /// <summary>Block that is shown now, or null.</summary>
    public MapElement? Element { get; private set; }

    private protected MapLand(Scatter scatter, int amount, float reach)
    {
        (Active, this.scatter, this.amount, this.reach) = (false, scatter, amount, reach);
        (mEdges, mRivers) = (Across("map/edge"), Across(""));
        (mSpots, mFlat, mThings) = (Sprites("map/spot", Spots * amount), Sprites("", Flat * amount), Many<MapThing>(MostThings * amount));
        Add(mGround).Add(mEdges).Add(mRivers);
        Add(new Node { Order = OnGround }.With([.. mSpots, .. mFlat]), new Node { Order = Standing }.With(mThings));
        parts.AddRange([.. mSpots, .. mFlat, .. mThings]);
    }

    /// <summary>Creates the landscape for the areas beside the map.</summary>
    internal MapLand(Scatter scatter) : this(scatter, amount: 2, reach: 1.5f * RiverLength) { }

    /// <summary>Registers more nodes that <see cref="HideOutside"/> should hide.</summary>
    private protected void HideWhenOutside(IEnumerable<Node> nodes) => parts.AddRange(nodes);

    static Sprite[] Sprites(string image, int count) => [.. Enumerable.Range(0, count).Select(_ => new Sprite(image))];

    /// <summary>Creates the sprites of a river or edge: one, or three side by side for the landscape beside the map.</summary>
    Sprite[] Across(string image)
    {
        int[] sides = reach > MapShape.Width ? [0, -1, 1] : [0];
        return [.. sides.Select(CreatePart)];

        Sprite CreatePart(int side) => new(image)
        {
            Order = Edge,
            Position = new(side * (RiverLength - 1), 0),
            Scale = new(side == 0 ? 1 : -1, 1),
        };
    }

    public void Show(MapElement element, MapLand? map = null)
    {
        inner = map;
        if (Element != element)
        {
            (Element, Position, Depth) = (element, new(0, element.Bottom), element.Number * .01f);     // drawn before the blocks below it
            Build(element, element.Region, MapRegion.LightOn(element.Number));
        }
        Active = true;
        Refresh(element);
    }

    public void Hide() => Active = false;

    internal void Animate()
    {
        foreach (var thing in mThings)
            if (thing is { Active: true, IsVisible: true }) thing.Animate();
    }

    private protected virtual void Refresh(MapElement element) { }

    /// <summary>Hides everything outside the visible part of the map, to save drawing time.</summary>
    /// <param name="lower">Lower end of the visible part, in map units.</param>
    /// <param name="upper">Upper end of the visible part, in map units.</param>
    public virtual void HideOutside(float lower, float upper)
    {
        const float highest = 250;                           // height of the tallest thing, and radius of the largest spot
        (lower, upper) = (lower - Position.Y - highest, upper - Position.Y + highest);
        foreach (var part in parts) part.IsVisible = part.Position.Y > lower && part.Position.Y < upper;
    }

    /// <summary>Rebuilds the landscape for another block.</summary>
    private protected virtual void Build(MapElement element, MapRegion region, uint light)
    {
        var ground = element.Ground;
        (mGround.Tint, mGround.Size, mGround.Position) = (ground, new(2 * reach + 8, element.Height + 2), new(0, element.Height / 2));
        foreach (var edge in mEdges) (edge.Active, edge.Tint) = (element.Seam == MapSeam.Border, ground);
        foreach (var river in mRivers) (river.Image, river.Tint) = (element.Seam == MapSeam.River ? $"map/{region.River}" : "", light);

        scatter.Begin(element, reach);
        if (amount > 1) scatter.KeepFree(new(0, element.Height / 2), new(MapShape.Width / 2 + 34, element.Height));
        KeepFree(element.Seam, 0);
        KeepFree(element.Next.Seam, element.Height);
        Compose(region, light, element.Height);
        ScatterFlat(region, element.Height);
    }

    void KeepFree(MapSeam seam, float height)
    {
        if (seam != MapSeam.None) scatter.KeepFree(new(0, height), new(reach, seam == MapSeam.River ? 80 : 50));
    }

    /// <summary>Places small scenes in the bends of the road, woods at the sides, and small things between them.</summary>
    void Compose(MapRegion region, uint light, float height)
    {
        var part = height / MapShape.UsualHeight;
        usedSpots = 0;
        if (inner != null) ContinueSpots(inner);
        var lightSpot = Colour.Lit(region.Light, light);
        for (var i = 0; i < Scenes * amount * part; i++)
            if (scatter.Place(scatter.Deal(region.Scenes, i)) is { } ground) AddSpot(ground, lightSpot, new(1.7f, 1.05f));
        PlaceWoods(region, Colour.Lit(region.Shade, light), height, Woods * amount * part);
        PlacePatches(region, height, Patches * amount * part);
        while (usedSpots < mSpots.Length)
        {
            var place = new Vector2(scatter.Between(-reach, reach), scatter.Between(60, height - 60));
            AddSpot(place, lightSpot, new(scatter.Between(.5f, 1), scatter.Between(.3f, .6f)));
        }
        ShowThings(light);
    }

    void PlaceWoods(MapRegion region, uint shade, float height, float count)
    {
        for (var i = 0; i < count; i++)
        {
            var aside = scatter.Between(270, amount > 1 ? reach : 360);
            var middle = new Vector2(i % 2 == 0 ? -aside : aside, height * (i + scatter.Between(.2f, .8f)) / count);
            AddSpot(middle, shade, new(1.5f, 1.3f));
            for (var tree = 0; tree < TreesInWood; tree++)
                scatter.PlaceNear(middle, new(110, 105), scatter.Deal(region.Woods, tree), region.Density, isWood: true);
        }
    }

    /// <summary>Places groups of three equal small things.</summary>
    void PlacePatches(MapRegion region, float height, float count)
    {
        for (var i = 0; i < count; i++)
        {
            var middle = new Vector2(scatter.Between(40 - reach, reach - 40), scatter.Between(40, height - 40));
            for (var copy = 0; copy < 3; copy++)
                scatter.PlaceNear(middle, new(55, 40), scatter.Deal(region.Small, i), apart: 1, isWood: false);
        }
    }

    void ShowThings(uint light)
    {
        if (inner != null) scatter.Things.AddRange(inner.crossing);
        crossing.Clear();
        crossing.AddRange(scatter.Things.Where(CrossesSide));
        scatter.Things.Sort(static (a, b) => b.Place.Y.CompareTo(a.Place.Y));
        for (var i = 0; i < mThings.Length; i++)
        {
            if (i < scatter.Things.Count && scatter.Things[i] is var thing)
                mThings[i].Show(thing.Drawing, thing.Place, thing.IsMirrored, thing.Size, light);
            else mThings[i].Active = false;
        }

        static bool CrossesSide(Scatter.Placed thing) =>
            MathF.Abs(thing.Place.X) + MapThing.Extent(thing.Drawing, thing.Size).Half.X > MapShape.Width / 2;
    }

    // ---- spots of lighter and darker ground

    /// <summary>Repeats the spots of the map that extend beyond its sides, so that they aren't cut off.</summary>
    void ContinueSpots(MapLand map)
    {
        foreach (var spot in map.mSpots)
        {
            var outerEnd = MathF.Abs(spot.Position.X) + HalfSpotWidth * spot.Scale.X;
            if (outerEnd > MapShape.Width / 2) SetNextSpot(spot.Position, spot.Tint, spot.Scale);
        }
    }

    /// <summary>Adds a spot. In the landscape beside the map, the spot is moved outwards until it no longer reaches the map.</summary>
    void AddSpot(Vector2 place, uint tint, Vector2 size)
    {
        if (inner != null) place.X = MathF.CopySign(MathF.Max(MathF.Abs(place.X), MapShape.Width / 2 + HalfSpotWidth * size.X), place.X);
        SetNextSpot(place, tint, size);
    }

    void SetNextSpot(Vector2 place, uint tint, Vector2 size)
    {
        if (usedSpots >= mSpots.Length) return;
        var spot = mSpots[usedSpots++];
        (spot.Position, spot.Scale, spot.Tint, spot.Alpha) = (place, size, tint, .6f);
    }

    // ---- things that lie flat on the ground

    void ScatterFlat(MapRegion region, float height)
    {
        const float half = 30;
        var count = mFlat.Length * height / MapShape.UsualHeight;
        for (var i = 0; i < mFlat.Length; i++)
        {
            var flat = mFlat[i];
            flat.Image = scatter.OneOf(region.Flat);
            flat.Position = new(scatter.Between(half - reach, reach - half), scatter.Between(half, height - half));
            flat.Active = i < count && (inner == null || MathF.Abs(flat.Position.X) > MapShape.Width / 2 + half);
        }
    }
}
