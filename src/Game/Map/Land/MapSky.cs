using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Clouds at the sides of the visible part of the map, and animals that fly over it.</summary>
sealed class MapSky : Node
{
    const float CloudEvery = 800;

    /// <summary>Clouds are transparent and far away from their shadows, so that a shadow doesn't look like a hole in the map.</summary>
    readonly Sprite[] mClouds = [Cloud(), Cloud(), Cloud()], mShadows = [Shadow(), Shadow(), Shadow()];

    /// <summary>Heights between which the map is visible, in map units.</summary>
    public (float Lower, float Upper) View;

    /// <summary>Way over which the clouds pass.</summary>
    public MapWay Way { get; }

    public MapSky(MapWay way)
    {
        Way = way;
        Order = MapBlock.Above + 1;
        Add(mShadows).Add(mClouds);
        Add(new Flier(this), new Flier(this), new Flier(this));
    }

    static Sprite Cloud() => new("map/cloud") { Alpha = .8f };
    static Sprite Shadow() => new("map/spot") { Alpha = .5f, Scale = new(.6f, .4f) };

    protected override void OnUpdate()
    {
        var hasSides = RunningGame.Current.Screen.HasSides;  // wide windows would show clouds cut off at the sides
        var first = (int)(View.Lower / CloudEvery);
        for (var i = 0; i < mClouds.Length; i++)
        {
            var number = first + i;
            var side = number % 2 * 2 - 1;
            mClouds[i].Position = new(side * (380 + 24 * (float)Math.Sin(Clock.Time * .2 + number)), (number + .5f) * CloudEvery);
            mShadows[i].Position = mClouds[i].Position + new Vector2(-20, -130);
            mClouds[i].Seen = mShadows[i].Seen = !hasSides;
            var region = Way.RegionAt(mClouds[i].Position.Y);
            (mClouds[i].Tint, mShadows[i].Tint) = (region.Clouds, Colour.Mix(region.Ground, 0x14204a, .3f));
        }
    }
}

/// <summary>
/// Animal that flies over the map from one side to the other. After a pause it comes back as another animal of the visible
/// region.
/// </summary>
sealed class Flier(MapSky sky) : Sprite
{
    const float Beyond = MapShape.Width / 2 + 60;

    Vector2 way;
    float rest, wings;

    protected override void OnShown() => rest = Dice.Looks.Between(0, 6);

    protected override void OnUpdate()
    {
        if (rest > 0)
        {
            rest -= Clock.Passed;
            if (rest <= 0) SetOut();
            return;
        }
        Position += way * Clock.Passed + new Vector2(0, 20 * MathF.Sin(Position.X / 40) * Clock.Passed);
        Scale.X = .75f + .25f * (float)Math.Sin(Clock.Time * wings);
        if (MathF.Abs(Position.X) <= Beyond && Position.Y > sky.View.Lower - Beyond && Position.Y < sky.View.Upper + Beyond) return;
        (rest, Image) = (Dice.Looks.Between(1, 7), "");
    }

    void SetOut()
    {
        var side = Dice.Looks.Below(2) * 2 - 1;
        Position = new(-side * Beyond, Dice.Looks.Between(sky.View.Lower, sky.View.Upper));
        var kinds = sky.Way.RegionAt(Position.Y).Fliers;
        if (kinds.Length == 0)
        {
            rest = 1;
            return;
        }
        Image = kinds[Dice.Looks.Below(kinds.Length)];
        way = new(side * Dice.Looks.Between(50, 90), Dice.Looks.Between(-15, 45));
        (Turn, wings) = (MathF.Atan2(-way.X, way.Y) * 180 / MathF.PI, Dice.Looks.Between(9, 15));
    }
}
