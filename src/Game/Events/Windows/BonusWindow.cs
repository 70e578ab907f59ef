using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Base of prize windows in which a video brings more: what was claimed comes one by one, then the video is offered, then the way out without it.</summary>
public abstract class BonusWindow : PrizeWindow
{
    const float UntilNoThanks = 2, Shade = .7f;

    readonly VideoOffer? video;
    /// <summary>Comes in place of the panel.</summary>
    readonly SignDoubleWidget mAdsWidget;
    /// <summary>It lies over the country of a scene, too.</summary>
    readonly Node mShade = new Darkness { Active = false };
    RewardBundle claimed = new();
    int coinsBefore;

    /// <param name="video">Some have none.</param>
    /// <param name="offer">What the video brings.</param>
    /// <param name="mostThings">In one prize.</param>
    protected BonusWindow(string title, EventManager owner, VideoOffer? video, string offer, int mostThings) : base(title, owner) =>
        (this.video, mAdsWidget) = (video, new(offer, mostThings) { Active = false });

    /// <summary>The prize as the window shows it.</summary>
    protected virtual IReadOnlyList<PrizeShowItem> ItemsOf(RewardBundle prize) => prize.ToItems();

    /// <summary>Gives what the video brings, and tells what to show then.</summary>
    protected virtual IReadOnlyList<PrizeShowItem> GrantBonus(RewardBundle claimed) => ItemsOf(claimed);

    protected bool IsOffering => mAdsWidget.Active;

    protected override void OnCreated()
    {
        if (video == null) return;
        Add(mShade, mAdsWidget);
        mAdsWidget.Double += video.Watch;
        mAdsWidget.NoThanks += () => Decline(claimed, coinsBefore);
        Attach(video).Rewarded += () => Finish(GrantBonus(claimed), coinsBefore);
    }

    /// <summary>The pop-up shows it, and the window goes.</summary>
    protected virtual void Finish(IReadOnlyList<PrizeShowItem> items, int coinsBefore) => LeaveWithItems(items, coinsBefore);

    /// <summary>The player has seen it, and wants no more.</summary>
    protected virtual void Decline(RewardBundle claimed, int coinsBefore) => LeaveWithCoins(mAdsWidget, claimed.gold, coinsBefore);

    protected void EndOffer() => (mUI.Active, mAdsWidget.Active, mShade.Active) = (true, false, false);

    protected override void OnShown()
    {
        EndOffer();
        base.OnShown();
    }

    protected override void OnClaim()
    {
        coinsBefore = PlayerDataManager.Instance.inventory.gold;
        var prize = ClaimPrize();
        OnLeft();
        if (video is { IsReady: true }) OfferBonus(prize); else Finish(ItemsOf(prize), coinsBefore);
    }

    public void OfferBonus(RewardBundle claimed)
    {
        (this.claimed, mUI.Active, mAdsWidget.Active, mButtonClose.Active, mShade.Active, mShade.Alpha) = (claimed, false, true, false, true, 0);
        mShade.FadeTo(Shade, .3f);
        video!.ReportOffered();
        var items = ItemsOf(claimed);
        mAdsWidget.Show(items, UntilNoThanks + items.Count * SignDoubleWidget.BetweenItems);
    }
}
