namespace Cubegrove.Game.Events;

/// <summary>Progress bar of the party's current stage, with the prize at its end.</summary>
public sealed class AnniversaryProgress : Element
{
    readonly AnniversaryManager party;
    readonly Picture mTarget = Picture("ui/blank", Large);
    readonly Bar mImageProgress = Bar();

    public Node PrizeSlot { get; } = new Picture("ui/slot-blue") { Width = 112 };

    public AnniversaryProgress(AnniversaryManager party)
    {
        this.party = party;
        Fill(Plate(Violet, mTarget, mImageProgress, PrizeSlot));
    }

    public void Refresh()
    {
        Active = party.CurrentStage != null;
        if (party.CurrentStage is not { } stage) return;
        mTarget.Image = party.Target;
        mImageProgress.Show(party.ProgressInCurStage, stage.Target);
        PrizeSlot.Clear();
        PrizeSlot.Add(Item(stage.DisplayedPrize, Large));
    }
}
