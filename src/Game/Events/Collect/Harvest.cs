using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Two rows of plants above a contest's prizes. They ripen one after the other while the player collects bells.</summary>
public sealed class Harvest : ContestScenery
{
    const int Plants = 12;
    const float SecondsBetweenPlants = .06f;

    readonly string young;
    readonly string[] ripe;
    readonly Picture[] plants = [.. Enumerable.Range(0, Plants).Select(NewPlant)];
    int ripeCount;

    /// <param name="young">Picture of a plant that isn't ripe yet.</param>
    /// <param name="ripe">Pictures of ripe plants, used in turn.</param>
    public Harvest(string ground, string young, params string[] ripe)
    {
        (this.young, this.ripe) = (young, ripe);
        var backRow = plants.Where(static (_, i) => i % 2 == 0);
        var frontRow = plants.Where(static (_, i) => i % 2 != 0);
        Fill(new Picture(ground) { Wide = true, Height = 150 }.With([.. backRow, .. frontRow]));
        Reset();
    }

    /// <summary>Creates a plant. Those with an even index stand in the back row, the others in the front row.</summary>
    static Picture NewPlant(int index) => new("ui/blank")
    {
        Floats = true, Width = 64, Anchor = new((index + .7f) / (Plants + .4f), index % 2 == 0 ? .62f : .94f),
    };

    protected override void OnHidden() => Reset();

    void Reset()
    {
        ripeCount = 0;
        foreach (var plant in plants)
        {
            plant.KillTweens();
            (plant.Image, plant.Scale) = (young, new(1));
        }
    }

    /// <summary>Animates the plants that have become ripe since the last call.</summary>
    public override void Show(float part)
    {
        var (first, now) = (ripeCount, Math.Clamp((int)MathF.Ceiling(part * Plants), 0, Plants));
        for (; ripeCount < now; ripeCount++)
        {
            var (plant, picture) = (plants[ripeCount], ripe[ripeCount % ripe.Length]);
            new Sequence(plant).Pause(.3f + (ripeCount - first) * SecondsBetweenPlants)
                .Append(plant.ScaleTo(.5f, .1f).Ease(Ease.InSine))
                .Call(() => plant.Image = picture)
                .Append(plant.ScaleTo(1, .3f).Ease(Ease.OutBackBy(3)));
        }
    }
}
