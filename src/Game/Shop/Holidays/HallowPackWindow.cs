using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>Once in a player's life. Who has paid before sees a richer one. Nothing opens it yet.</summary>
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

    /// <summary>There is no next one: it goes, and the pop-up shows what was in it.</summary>
    public override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        LeaveWithItems(items, goldBefore);
        return true;
    }

    public override void OnPurchased() { }
}
