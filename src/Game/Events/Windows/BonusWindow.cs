using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of prize windows that offer a bonus for watching a video. After claiming the prize, the
/// player sees its items one by one, then a button for the video, and later a button to decline it.
/// </summary>
public abstract class BonusWindow : PrizeWindow
{
    const float SecondsUntilNoThanks = 2, Shade = .7f;

    readonly VideoOffer? video;
    /// <summary>Shows the claimed items and the offer, in place of the window's content.</summary>
    readonly SignDoubleWidget mAdsWidget;
    /// <summary>Darkens everything behind the offer.</summary>
    readonly Node mShade = new Darkness { Active = false };
    RewardBundle claimed = new();
    protected int CoinsBefore { get; private set; }

    /// <param name="video">Null if the window offers no video.</param>
    /// <param name="offer">Text that describes the bonus.</param>
    /// <param name="maxItems">Largest number of items in one prize.</param>
    protected BonusWindow(string title, EventManager owner, VideoOffer? video, string offer, int maxItems) : base(title, owner) =>
        (this.video, mAdsWidget) = (video, new(offer, maxItems) { Active = false });

    /// <summary>Returns the items of a prize as the window shows them.</summary>
    protected virtual IReadOnlyList<PrizeShowItem> ItemsOf(RewardBundle prize) => prize.ToItems();

    /// <summary>Gives the bonus, and returns all items to show: the prize with the bonus.</summary>
    protected virtual IReadOnlyList<PrizeShowItem> GrantBonus(RewardBundle claimed) => ItemsOf(claimed);

    protected bool IsOffering => mAdsWidget.Active;

    protected override void OnCreated()
    {
        if (video == null) return;
        Add(mShade, mAdsWidget);
        mAdsWidget.Double += video.Watch;
        mAdsWidget.NoThanks += Decline;
        Attach(video).Rewarded += () => Finish(GrantBonus(claimed));
    }

    /// <summary>Shows the items in the reward pop-up and closes this window.</summary>
    protected virtual void Finish(IReadOnlyList<PrizeShowItem> items) => LeaveWithItems(items, CoinsBefore);

    /// <summary>Called when the player declines the video. Closes the window, and shows only the coins flying to their counter.</summary>
    protected virtual void Decline() => LeaveWithCoins(mAdsWidget, claimed.gold, CoinsBefore);

    protected void EndOffer() => (mUI.Active, mAdsWidget.Active, mShade.Active) = (true, false, false);

    protected override void OnShown()
    {
        EndOffer();
        base.OnShown();
    }

    protected override void OnClaim()
    {
        CoinsBefore = PlayerDataManager.Instance.inventory.gold;
        var prize = ClaimPrize();
        if (video is { IsReady: true }) OfferBonus(prize); else Finish(ItemsOf(prize));
    }

    public void OfferBonus(RewardBundle claimed)
    {
        this.claimed = claimed;
        (mUI.Active, mAdsWidget.Active, mButtonClose.Active) = (false, true, false);
        (mShade.Active, mShade.Alpha) = (true, 0);
        mShade.FadeTo(Shade, .3f);
        video!.ReportOffered();
        var items = ItemsOf(claimed);
        mAdsWidget.Show(items, SecondsUntilNoThanks + items.Count * SignDoubleWidget.BetweenItems);
    }
}
