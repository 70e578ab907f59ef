using System.Numerics;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Shows the prizes of seven days. Today's gift opens by itself; watching a video doubles its contents.</summary>
public sealed partial class SevenDayPrizeWindow : WindowBase
{
    /// <summary>Seconds until the prize can be claimed, while its gift opens.</summary>
    const float UntilClaim = 1.5f;

    readonly VideoOffer video = new(VideoPlacement.sign_in_double, "logindouble")
    {
        Offered = "2_sign_video_button_imp", Tapped = "2_sign_video_ad_click", Watched = "2_sign_video_ad_imp",
    };

    static SevenDayPrizeManager Manager => SevenDayPrizeManager.Instance;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mAc_ESC = static () => { };                          // the window can't be closed without claiming the prize
        mButtonClaim.OnTap(OnClaimClicked);
        mDoubleWidget.Double += video.Watch;
        mDoubleWidget.NoThanks += OnNoThanksClicked;
        Attach(video).Rewarded += () => LeaveWithPrize(static () => Manager.ClaimToday(twice: true));
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackEvent("2_open_signpage_op_imp");
        var (prizes, statuses, today) = (Manager.GetPrizes(), Manager.GetDayStatuses(), Manager.FirstUnclaimedDay());
        for (var day = 0; day < mElementList.Length; day++) mElementList[day].Show(prizes[day], statuses[day], day.CompareTo(today));
        if (today >= 0) Run(mElementList[today].Open());
        (mDoubleWidget.Active, mButtonClaim.IgnoresTaps, mButtonClaim.Light) = (false, true, .7f);
        After(UntilClaim, () =>
        {
            (mButtonClaim.IgnoresTaps, mButtonClaim.Light) = (false, 1);
            mButtonClaim.ShakeScale(.3f, .12f);
        });
    }

    void OnClaimClicked()
    {
        if (video.IsReady) OfferDouble(); else LeaveWithPrize(static () => Manager.ClaimToday());
    }

    public void OfferDouble()
    {
        mUI.Active = false;
        mBG.KillTweens();
        mBG.FadeTo(.93f, .3f);
        video.ReportOffered();
        mDoubleWidget.Active = true;
        mDoubleWidget.Show(Manager.GetPrizes()[Manager.FirstUnclaimedDay()].ToItems(), untilNoThanks: Manager.KnowsDoubleOffer ? 1.5f : 0);
    }

    /// <summary>
    /// Claims the single prize. No reward pop-up follows, because the player sees the prize already: only the coins fly to the counter.
    /// </summary>
    void OnNoThanksClicked()
    {
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        LeaveWithCoins(mDoubleWidget, Manager.ClaimToday().gold, coinsBefore);
    }
}

/// <summary>Prize of one day: wrapped before its day, and ticked after it was claimed.</summary>
public sealed partial class SevenDayPrizeElement : Element
{
    const float UntilOpening = .2f, UntilBurst = .3f, UntilToday = 1;

    /// <param name="status">See <see cref="SevenDayPrizeManager.GetDayStatuses"/>.</param>
    /// <param name="daysAhead">Negative for a past day, 0 for today, positive for a future day.</param>
    public void Show(RewardBundle prize, int status, int daysAhead)
    {
        mPrizes.Clear();
        mPrizes.Add([.. prize.ToPrizes().Select(static prize => CellOf(prize))]);
        mPrizes.KillTweens();
        (mPrizes.Scale, mPrizes.Position) = (Vector2.One, default);
        mCard.Image = daysAhead == 0 ? CardToday : Card;
        (mCover.Active, mGift.Active, mTick.Active) = (daysAhead > 0, daysAhead == 0, status > 0);
        mPrizes.IsVisible = daysAhead < 0 || IsLast && daysAhead > 0;
        (mPrizes.Alpha, mLight.Active) = (daysAhead < 0 ? .6f : 1, daysAhead == 0);
        mText_Day.Localise($"SevenDayPrize_Day_{day}");
    }

    /// <summary>Plays the opening of today's gift.</summary>
    public IEnumerator<Wait> Open()
    {
        mGift.Alpha = 1;
        mGift.Figure.Play("idle", loops: true);
        yield return Wait.Seconds(UntilOpening);
        mGift.Figure.Play("open");
        yield return Wait.Seconds(UntilBurst);

        AudioManager.Instance.PlaySound("sound_sign");
        mLight.Burst("gift-opens", on: mGift);
        mPrizes.IsVisible = true;
        (mPrizes.Position, mPrizes.Scale) = (mPrizes.PositionOn(mGift), new(.2f));
        mPrizes.ScaleTo(1, .45f).Ease(Ease.OutBack);
        mPrizes.JumpTo(default, 46, .45f);
        if (!IsLast) mGift.FadeTo(0, .3f).Delay(.25f);       // on the last day, the gift stays beside its prizes
        yield return Wait.Seconds(UntilToday);

        mText_Day.Localise("SevenDayPrize_Today");
        mText_Day.ShakeScale(.3f, .2f);
    }
}
