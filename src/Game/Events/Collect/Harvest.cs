using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>A bed of plants that grow ripe, one after the other, up to the last present.</summary>
public sealed class Harvest : ContestScenery
{
    const int Plants = 12;
    const float BetweenPlants = .06f;

    readonly string young;
    readonly string[] ripe;
    readonly Picture[] plants = [.. Enumerable.Range(0, Plants).Select(static i => new Picture("ui/blank") { Floats = true, Width = 64, Anchor = new((i + .7f) / (Plants + .4f), i % 2 == 0 ? .62f : .94f) })];
    int shown;

    /// <param name="ripe">What becomes of them, in turn.</param>
    public Harvest(string ground, string young, params string[] ripe)
    {
        (this.young, this.ripe) = (young, ripe);
        Fill(new Picture(ground) { Wide = true, Height = 150 }.With([.. plants.Where(static (_, i) => i % 2 == 0), .. plants.Where(static (_, i) => i % 2 != 0)]));
        Reset();
    }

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

    /// <summary>Those that the player has not seen yet grow ripe before his eyes.</summary>
    public override void Show(float part)
    {
        var (first, now) = (shown, Math.Clamp((int)MathF.Ceiling(part * Plants), 0, Plants));
        for (; shown < now; shown++)
        {
            var (plant, picture) = (plants[shown], ripe[shown % ripe.Length]);
            new Sequence(plant).Pause(.3f + (shown - first) * BetweenPlants)
                .Append(plant.ScaleTo(.5f, .1f).Ease(Ease.InSine)).Call(() => plant.Image = picture).Append(plant.ScaleTo(1, .3f).Ease(Ease.OutBackBy(3)));
        }
    }
}
