using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>The task of today and its three prizes. What was reached is taken at once, and doubled for a video.</summary>
public sealed partial class EveryDayActivityWindow : PrizeWindow
{
    const float UntilNoThanks = 2;

    readonly VideoOffer video = new(VideoPlacement.every_day_activity, "leveldouble")
    {
        Offered = "2_activity_button_imp", Tapped = "2_activity_ad_click", Watched = "2_activity_ad_imp",
    };
    RewardBundle lastClaim = new();

    static EveryDayActivityManager Today => EveryDayActivityManager.Instance;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    protected override void OnCreated()
    {
        mAdsWidget.Double += video.Watch;
        mAdsWidget.NoThanks += () => LeaveWithCoins(mAdsWidget, coins: 0, Coins);
        Attach(video).Rewarded += OnVideoDouble;
    }

    protected override void OnShown()
    {
        mAdsWidget.Active = false;
        Setup(PlayLevel.Open);
        if (Today.CurrentTask is not { } task) return;
        mProgressFG.Show(0, task.Targets[^1]);
        mProgressFG.Show(Today.Progress, task.Targets[^1], seconds: .8f);
    }

    protected override void Refresh()
    {
        if (Today.CurrentTask is not { } task || mAdsWidget.Active) return;
        base.Refresh();
        mTextTitle.Say(task.Title);
        mSign.Image = task.Sign;
        if (CanClaim) mTextDesc.Say("Congratulations"); else mTextDesc.Say(task.Desc, Today.NextTarget);
        for (var i = 0; i < mPrizeElementList.Length; i++) mPrizeElementList[i].Show(task, task.Targets[i], isReached: Today.Progress >= task.Targets[i], isTaken: i < Today.PrizesTaken);
    }

    protected override RewardBundle ClaimPrize() => Today.ClaimPrize();

    protected override void OnClaim()
    {
        var coinsBefore = Coins;
        var prize = ClaimPrize();
        if (video.IsReady) OfferDouble(prize); else LeaveWithItems(prize.ToItems(), coinsBefore);
    }

    public void OfferDouble(RewardBundle claimed)
    {
        (lastClaim, mUI.Active, mAdsWidget.Active) = (claimed, false, true);
        mBG.FadeTo(.93f, .3f);
        video.ReportOffered();
        mAdsWidget.Show(claimed.ToItems(), UntilNoThanks);
    }

    void OnVideoDouble()
    {
        var coinsBefore = Coins;
        EveryDayActivityManager.Give(lastClaim);
        LeaveWithItems([.. lastClaim.ToItems(), .. lastClaim.ToItems()], coinsBefore);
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
