using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells the Halloween pack, which can be bought once. Players who have paid before get a larger one. Nothing opens this window yet.
/// </summary>
public sealed class HallowPackWindow() : HolidayPackWindow(
    RunningGame.Get<HalloweenPackManager>(), "HalloweenPackTitle", Orange, "shop/halloween-1",
    Countdown.New(RunningGame.Get<HalloweenPackManager>().GetRemainingSeconds, GameUtils.FormatSeconds))
{
    protected override string OldPrice => PlayerFacts.IsNonPayer ? "$19.99" : "$49.99";

    protected override void OnShown()
    {
        (mHero.Paint, mHero.Hero.Image) = PlayerFacts.IsNonPayer ? (Orange, "shop/halloween-1") : (Violet, "shop/halloween-2");
        AdjustEventTable.TrackMoment(PlayerFacts.IsNonPayer ? "halloween_pack_shown" : "halloween_payer_pack_shown");
        base.OnShown();
    }

    /// <summary>Closes the window, because there is no further pack, and shows the bought items in the reward pop-up.</summary>
    protected override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        LeaveWithItems(items, goldBefore);
        return true;
    }

    public override void OnPurchased() { }
}
