using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Window of the cherry blossom event: the tree, the progress of the current stage, and its prize.</summary>
public sealed partial class Snowman2021Window : BonusWindow, IHidesCoins
{
    static Snowman2021Manager Tree => Snowman2021Manager.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonBox.OnTap(() => mBubble.ShowPrizes(mButtonBox, Tree.Stage.Prize.ToPrizes()));
    }

    protected override void OnShown()
    {
        Tree.CountPop();
        Tree.AdvanceStage();
        base.OnShown();
    }

    protected override void Refresh()
    {
        if (IsOffering) return;
        base.Refresh();
        var (stage, progress) = (Tree.Stage, Tree.ProgressInCurStage);
        (mProgressGroup.Active, mTextGroup.Active) = (!Tree.IsPrizeClaimed, Tree.IsPrizeClaimed);
        mText_2.Localise(IsDone ? "Congratulations" : "SeeYouTomorrow");
        mTargetIcon.Image = stage.Picture;
        mProgressFG.Show(progress, stage.Target);
        mButtonBox.Image = $"streak/gift-{2 * Tree.CurStage + 2}";
        tree.Show(Tree.CurStage, progress / (float)stage.Target);
    }

    protected override bool IsDone => Tree.IsFinalPrizeClaimed;

    // ---- prizes

    protected override RewardBundle ClaimPrize() => Tree.ClaimStagePrize();
    protected override IReadOnlyList<PrizeShowItem> GrantBonus(RewardBundle claimed) => Tree.ClaimStagePrizeAgain().ToItems();

    protected override void Finish(IReadOnlyList<PrizeShowItem> items)
    {
        EndOffer();
        ShowPrize(items, CoinsBefore, Continue);
    }

    protected override void Decline()
    {
        EndOffer();
        Continue();
    }

    /// <summary>Shows the tree again after a prize, or closes the window if only this prize has kept the event open.</summary>
    void Continue()
    {
        if (Tree.CheckExpire())
        {
            Close();
            return;
        }
        tree.Celebrate(Tree.CurStage);
        Tree.AdvanceStage();
        Refresh();
    }
}
