using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>The task of today and its three prizes. What was reached is taken at once, and doubled for a video.</summary>
public sealed partial class EveryDayActivityWindow : BonusWindow
{
    static EveryDayActivityManager Today => EveryDayActivityManager.Instance;

    protected override void OnShown()
    {
        base.OnShown();
        Setup(PlayLevel.Open);
        if (Today.CurrentTask is not { } task) return;
        mProgressFG.Show(0, task.Targets[^1]);
        mProgressFG.Show(Today.Progress, task.Targets[^1], seconds: .8f);
    }

    protected override void Refresh()
    {
        if (Today.CurrentTask is not { } task || IsOffering) return;
        base.Refresh();
        mTextTitle.Say(task.Title);
        mSign.Image = task.Sign;
        if (CanClaim) mTextDesc.Say("Congratulations"); else mTextDesc.Say(task.Desc, Today.NextTarget);
        for (var i = 0; i < mPrizeElementList.Length; i++) mPrizeElementList[i].Show(task, task.Targets[i], isReached: Today.Progress >= task.Targets[i], isTaken: i < Today.PrizesTaken);
    }

    protected override RewardBundle ClaimPrize() => Today.ClaimPrize();

    /// <summary>Gives the same prize once more.</summary>
    protected override IReadOnlyList<PrizeShowItem> GrantBonus(RewardBundle claimed)
    {
        EveryDayActivityManager.GiveAgain(claimed);
        return [.. claimed.ToItems(), .. claimed.ToItems()];
    }
}

/// <summary>One of the prizes, and how far it is to it.</summary>
public sealed partial class EveryDayPrizeElement : Element
{
    public void Show(EveryDayActivityTask task, int target, bool isReached, bool isTaken)
    {
        mBG.Image = isTaken ? "ui/slot-grey" : isReached ? "ui/slot-green" : "ui/slot-blue";
        (mPrizeIcon.Image, mTarget.Image) = (Goods.PictureOf(task.Prize), task.Sign);
        mTextPrizeNum.Show("+1");
        mTextDestNum.Show($"×{target}");
        mHasGet.Active = isTaken;
    }
}
