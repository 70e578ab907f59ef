using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Clouds over the left and right side of the map, and animals that fly over it.</summary>
sealed class MapSky : Node
{
    const float CloudDistance = 800;

    /// <summary>
    /// Each cloud has a shadow some distance below it. Right under the cloud, the shadow would look like a hole in the map.
    /// </summary>
    readonly Sprite[] mClouds = [Cloud(), Cloud(), Cloud()], mShadows = [Shadow(), Shadow(), Shadow()];

    /// <summary>Lower and upper end of the visible part of the map, in map units.</summary>
    public (float Lower, float Upper) View;

    /// <summary>Map below the clouds.</summary>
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
        var hasSides = RunningGame.Current.Screen.HasSides;  // in wide windows, clouds would be cut off at the sides of the map
        var first = (int)(View.Lower / CloudDistance);
        for (var i = 0; i < mClouds.Length; i++)
        {
            var number = first + i;
            var side = number % 2 * 2 - 1;
            mClouds[i].Position = new(side * (380 + 24 * (float)Math.Sin(Clock.Time * .2 + number)), (number + .5f) * CloudDistance);
            mShadows[i].Position = mClouds[i].Position + new Vector2(-20, -130);
            mClouds[i].IsVisible = mShadows[i].IsVisible = !hasSides;
            var region = Way.RegionAt(mClouds[i].Position.Y);
            (mClouds[i].Tint, mShadows[i].Tint) = (region.Clouds, Colour.Mix(region.Ground, 0x14204a, .3f));
        }
    }
}

/// <summary>
/// Animal that flies over the map from one side to the other. After a pause, the node is used again for another animal of the
/// visible region.
/// </summary>
sealed class Flier(MapSky sky) : Sprite
{
    const float Beyond = MapShape.Width / 2 + 60;

    Vector2 velocity;
    float pause, wingSpeed;

    protected override void OnShown() => pause = Dice.Looks.Between(0, 6);

    protected override void OnUpdate()
    {
        if (pause > 0)
        {
            pause -= Clock.Passed;
            if (pause <= 0) SetOut();
            return;
        }
        Position += velocity * Clock.Passed + new Vector2(0, 20 * MathF.Sin(Position.X / 40) * Clock.Passed);
        Scale.X = .75f + .25f * (float)Math.Sin(Clock.Time * wingSpeed);
        if (MathF.Abs(Position.X) <= Beyond && Position.Y > sky.View.Lower - Beyond && Position.Y < sky.View.Upper + Beyond) return;
        (pause, Image) = (Dice.Looks.Between(1, 7), "");
    }

    void SetOut()
    {
        var side = Dice.Looks.Below(2) * 2 - 1;
        Position = new(-side * Beyond, Dice.Looks.Between(sky.View.Lower, sky.View.Upper));
        var kinds = sky.Way.RegionAt(Position.Y).Fliers;
        if (kinds.Length == 0)
        {
            pause = 1;
            return;
        }
        Image = kinds[Dice.Looks.Below(kinds.Length)];
        velocity = new(side * Dice.Looks.Between(50, 90), Dice.Looks.Between(-15, 45));
        (Turn, wingSpeed) = (MathF.Atan2(-velocity.X, velocity.Y) * 180 / MathF.PI, Dice.Looks.Between(9, 15));
    }
}
