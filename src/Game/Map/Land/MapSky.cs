using System.Numerics;
namespace Cubegrove.Game.Map.Land;

/// <summary>What is in the air over the part of the map that is seen: clouds at its sides, and whoever flies there.</summary>
sealed class MapSky : Node
{
    const float CloudEvery = 800;

    readonly Sprite[] mClouds = [new("map/cloud"), new("map/cloud"), new("map/cloud")];

    /// <summary>The heights between which the map is seen.</summary>
    public (float Lower, float Upper) View;

    public MapSky()
    {
        Order = MapBlock.Above + 1;
        Add(mClouds);
        Add(new Flier(this), new Flier(this), new Flier(this));
    }

    protected override void OnUpdate()
    {
        var first = (int)(View.Lower / CloudEvery);
        for (var i = 0; i < mClouds.Length; i++)
        {
            var number = first + i;
            var side = number % 2 * 2 - 1;
            mClouds[i].Position = new(side * (372 + 24 * (float)Math.Sin(Clock.Time * .2 + number)), (number + .5f) * CloudEvery);
            mClouds[i].Tint = MapRegion.At(mClouds[i].Position.Y).Clouds;
        }
    }
}

/// <summary>Passes over the map from one side to the other, rests a while, and comes again as whatever lives there.</summary>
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
        var kinds = MapRegion.At(Position.Y).Fliers;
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
