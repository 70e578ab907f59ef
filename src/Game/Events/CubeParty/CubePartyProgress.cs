namespace Cubegrove.Game.Events;

/// <summary>Progress bar of the party's current stage, with the piece to collect on its left and the prize on its right.</summary>
public sealed class CubePartyProgress : Node
{
    readonly Bar mCubePartyProgress = Bar();
    float shown;

    /// <summary>Picture of the pieces to collect. Collected pieces fly to it.</summary>
    public readonly Picture PieceIcon = Picture("ui/blank", Huge);
    public readonly Node PrizeSlot = new() { Width = 90, Height = 90 };

    public CubePartyProgress()
    {
        Wide = true;
        Add(Plate(Violet, PieceIcon, mCubePartyProgress, PrizeSlot));
    }

    static CubePartyManager Party => CubePartyManager.Instance;

    public void Show() => Show(Party.ProgressInCurStage);

    /// <param name="progress">Progress to show; less than the real one if an animation adds the rest afterwards.</param>
    public void Show(int progress)
    {
        var stage = Party.CurrentStage;
        PieceIcon.Image = Party.TokenPicture;
        PrizeSlot.Active = stage != null;
        if (stage == null)
        {
            mCubePartyProgress.Show(1, 1);
            mCubePartyProgress.Caption.Localise("Finished");
            return;
        }
        PrizeSlot.Clear();
        PrizeSlot.Add(Item(stage.DisplayedPrize, Large));
        ShowBar(stage, progress);
    }

    /// <summary>Animates the bar up to the current progress.</summary>
    public void Grow(float seconds)
    {
        if (Party.CurrentStage is not { } stage) return;
        var end = Math.Min(Party.ProgressInCurStage, stage.Target);
        Tween.To(this, seconds, float.Lerp, () => shown, progress => ShowBar(stage, progress), end);
    }

    void ShowBar(CubePartyRecord stage, float progress)
    {
        shown = progress;
        mCubePartyProgress.Show(Math.Min((int)progress, stage.Target), stage.Target);
    }
}
