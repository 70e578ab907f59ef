using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>Shows the three rewards of the day, and plays the video of the next one.</summary>
public sealed partial class FreeRewardWindow : WindowBase
{
    readonly VideoOffer video = FreeRewardManager.NewOffer();

    static FreeRewardManager Manager => FreeRewardManager.Instance;

    protected override void OnCreated()
    {
        Attach(video).Rewarded += () => LeaveWithPrize(Manager.GrantRound);
        foreach (var (element, prize) in mElementList.Zip(FreeRewardManager.Prizes))
        {
            element.Fill(prize);
            element.mButtonGet.Clicked += () => RequestVideo(element);
            element.mButtonPot.OnTap(() => mBubble.ShowPrizes(element.mButtonPot, prize.ToPrizes()));
        }
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackEvent("2_freerewards_page_imp");
        foreach (var element in mElementList) element.Reset();
        Every(1, RefreshElements);
        if (Manager.GetSecondsUntilUnlock() >= 0) return;
        AdjustEventTable.TrackEvent($"2_freerewards_videobutton{Manager.Progress + 1}_imp");
        AdjustEventTable.TrackEvent("2_freerewards_videobutton_imp");
    }

    void RefreshElements()
    {
        var (progress, seconds) = (Manager.Progress, Manager.GetSecondsUntilUnlock());
        foreach (var element in mElementList)
            if (element.Refresh(progress, seconds)) video.ReportOffered();
    }

    void RequestVideo(FreeRewardElement element)
    {
        PlayClick();
        video.Watch();
        AdjustEventTable.TrackEvent($"1_freerewards_videobutton{element.Place}_click");
    }
}

/// <summary>One of the three rewards: received, available, available after a countdown, or locked.</summary>
public sealed partial class FreeRewardElement : Element
{
    public void Fill(RewardBundle prize) => mPrizes.Add(Items(prize.ToPrizes(), Normal));

    public void Reset() => mButtonGet.Active = false;

    /// <summary>Updates the state of the reward. Returns true if its video has just become available.</summary>
    public bool Refresh(int progress, int secondsUntilUnlock)
    {
        var (isNext, wasAvailable) = (Place == progress + 1, mButtonGet.Active);
        (mHasGet.Active, mLock.Active) = (Place <= progress, Place > progress + 1);
        mButtonPot.Image = $"daily/{(mHasGet.Active ? "open" : "gift")}-{gift}";
        (mButtonGet.Active, mTextCountDown.Active) = (isNext && secondsUntilUnlock < 0, isNext && secondsUntilUnlock >= 0);
        mTextCountDown.Caption.Show(GameUtils.FormatSeconds(secondsUntilUnlock));
        if (!mButtonGet.Active || wasAvailable) return false;
        GameUtils.Reveal(mButtonGet);
        return true;
    }
}
