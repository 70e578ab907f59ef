namespace Cubegrove.Game.Events;

/// <summary>A stage of the party: what is collected, how much there is of it, and for which prize.</summary>
public sealed class CubePartyProgress : Node
{
    readonly Bar mCubePartyProgress = Bar();
    float shown;

    public readonly Picture Target = Picture("ui/blank", Huge);
    /// <summary>Holds the prize.</summary>
    public readonly Node Prize = new() { Width = 90, Height = 90 };

    public CubePartyProgress()
    {
        Wide = true;
        Add(Plate(Violet, Target, mCubePartyProgress, Prize));
    }

    static CubePartyManager Party => CubePartyManager.Instance;

    public void Show() => Show(Party.ProgressInCurStage);

    /// <param name="progress">So far it was seen, if the rest is still to come.</param>
    public void Show(int progress)
    {
        var stage = Party.CurrentStage;
        Target.Image = Party.TokenPicture;
        Prize.Active = stage != null;
        if (stage == null)
        {
            mCubePartyProgress.Show(1, 1);
            mCubePartyProgress.Caption.Say("Finished");
            return;
        }
        Prize.Clear();
        Prize.Add(Item(stage.Shown.Picture, stage.Shown.Count, Large));
        Count(progress);
    }

    /// <summary>It grows to where it is now, and as long as it moves it is read like a large number.</summary>
    public void Grow(float seconds)
    {
        if (Party.CurrentStage is not { } stage) return;
        var to = Math.Min(Party.ProgressInCurStage, stage.Target);
        Tween.To(this, seconds, float.Lerp, () => shown, progress =>
        {
            Count(progress);
            mCubePartyProgress.Caption.Show($"{(int)progress:N0}/{stage.Target}");
        }, to).Then(() => Count(to));
    }

    void Count(float progress)
    {
        shown = progress;
        if (Party.CurrentStage is { } stage) mCubePartyProgress.Show(Math.Min((int)progress, stage.Target), stage.Target);
    }
}
