using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Bed of plants that ripen one after the other as the player collects. All are ripe when the last present is reached.</summary>
public sealed class Harvest : ContestScenery
{
    const int Plants = 12;
    /// <summary>Seconds between the animations of two plants.</summary>
    const float BetweenPlants = .06f;

    readonly string young;
    readonly string[] ripe;
    readonly Picture[] plants = [.. Enumerable.Range(0, Plants).Select(NewPlant)];
    /// <summary>Number of plants that are shown as ripe.</summary>
    int shown;

    /// <param name="young">Picture of a plant that isn't ripe.</param>
    /// <param name="ripe">Pictures of ripe plants, used in turn.</param>
    public Harvest(string ground, string young, params string[] ripe)
    {
        (this.young, this.ripe) = (young, ripe);
        var backRow = plants.Where(static (_, i) => i % 2 == 0);
        var frontRow = plants.Where(static (_, i) => i % 2 != 0);
        Fill(new Picture(ground) { Wide = true, Height = 150 }.With([.. backRow, .. frontRow]));
        Reset();
    }

    /// <summary>Creates a plant of one of two rows. Plants with an even index stand in the back one.</summary>
    static Picture NewPlant(int index) => new("ui/blank")
    {
        Floats = true, Width = 64, Anchor = new((index + .7f) / (Plants + .4f), index % 2 == 0 ? .62f : .94f),
    };

    protected override void OnHidden() => Reset();

    void Reset()
    {
        shown = 0;
        foreach (var plant in plants)
        {
            plant.KillTweens();
            (plant.Image, plant.Scale) = (young, new(1));
        }
    }

    /// <summary>Animates the plants that have become ripe since the last call.</summary>
    public override void Show(float part)
    {
        var (first, now) = (shown, Math.Clamp((int)MathF.Ceiling(part * Plants), 0, Plants));
        for (; shown < now; shown++)
        {
            var (plant, picture) = (plants[shown], ripe[shown % ripe.Length]);
            new Sequence(plant).Pause(.3f + (shown - first) * BetweenPlants)
                .Append(plant.ScaleTo(.5f, .1f).Ease(Ease.InSine))
                .Call(() => plant.Image = picture)
                .Append(plant.ScaleTo(1, .3f).Ease(Ease.OutBackBy(3)));
        }
    }
}
