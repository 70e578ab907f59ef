using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Shows the task of the day and its three prizes. All reached prizes are claimed together; a video doubles them.</summary>
public sealed partial class EveryDayActivityWindow : BonusWindow
{
    static EveryDayActivityManager Activity => EveryDayActivityManager.Instance;

    protected override void OnShown()
    {
        base.OnShown();
        Setup(PlayLevel.Open);
        if (Activity.CurrentTask is not { } task) return;
        mProgressFG.Show(0, task.Targets[^1]);
        mProgressFG.Show(Activity.Progress, task.Targets[^1], seconds: .8f);
    }

    protected override void Refresh()
    {
        if (Activity.CurrentTask is not { } task || IsOffering) return;
        base.Refresh();
        mTextTitle.Localise(task.Title);
        mSign.Image = task.Sign;
        if (CanClaim) mTextDesc.Localise("Congratulations"); else mTextDesc.Localise(task.Desc, Activity.NextTarget);
        foreach (var (i, element) in mPrizeElementList.Index())
            element.Show(task, task.Targets[i], isReached: Activity.Progress >= task.Targets[i], isTaken: i < Activity.PrizesTaken);
    }

    protected override RewardBundle ClaimPrize() => Activity.ClaimPrize();

    /// <summary>Gives the same prize once more.</summary>
    protected override IReadOnlyList<PrizeShowItem> GrantBonus(RewardBundle claimed)
    {
        EveryDayActivityManager.GiveAgain(claimed);
        return [.. claimed.ToItems(), .. claimed.ToItems()];
    }
}

/// <summary>One prize of the task, with the target that has to be reached for it.</summary>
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
