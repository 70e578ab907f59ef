using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Shows the gifts of a week, in one row per day. The gifts on the left are free. The player gets those on the right after buying the gift
/// bag, which this window sells.
/// </summary>
public sealed partial class MonthSignWindow : WindowBase, IPurchaseWindow
{
    const int SecondsPerDay = 86400;

    static WeekSignManager Manager => WeekSignManager.Instance;

    protected override void OnCreated()
    {
        mButtonBuy.OnTap(static () => GameInterfaceManager.Instance.BuyProduct(Products.GiftBag));
        foreach (var day in mDays) day.Claimed += Refresh;
    }

    protected override void OnShown()
    {
        AdjustEventTable.TrackMoment("week_sign_shown");
        Manager.IncrementOpenCount();
        Refresh();
        Every(1, () =>
        {
            mTextCountDown.Localise("EndIn", $"{(Math.Max(0, Manager.GetRemainingSeconds()) + SecondsPerDay - 1) / SecondsPerDay}d");
            foreach (var day in mDays) day.Tick();
        });
    }

    protected override void Refresh()
    {
        mText_BeforeBuy.Localise(Manager.HasBought ? "MonthSignAfterBuy" : "MonthSignBeforeBuy");
        mButtonBuy.Active = !Manager.HasBought;
        mButtonBuy.ShowPrice(Products.GiftBag);
        foreach (var day in mDays) day.Refresh();
    }

    void IPurchaseWindow.OnPurchased() => Refresh();
}

/// <summary>Row with the gifts of one day.</summary>
public sealed partial class MonthSignDayElement : Element
{
    public event Action? Claimed;

    static WeekSignManager Manager => WeekSignManager.Instance;

    protected override void OnCreated()
    {
        foreach (var gifts in (MonthSignGifts[])[Free, Paid]) gifts.Clicked += () => OnTapped(gifts);
    }

    void OnTapped(MonthSignGifts gifts)
    {
        if (gifts.IsLocked || gifts.IsReady) PlayClick();
        if (gifts.IsLocked) SimpleInfoTipWindow.Tell("MonthSignTipText");
        if (!gifts.IsReady) return;
        var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
        var items = Manager.Claim(day, gifts == Paid).SelectMany(static gift => gift.ToItems(GameUtils.FormatGiftTime));
        MultiItemGetWindow.Open([.. items], coinsBefore);
        Claimed?.Invoke();
    }

    public void Refresh()
    {
        var isToday = day == Manager.SignProgress - 1;
        mPlate.Image = isToday ? "luck/slot-lit" : "ui/plate-cream";
        mTextDay.Localise(isToday ? "Today" : $"MonthSignDayText_{day + 1}");
        Free.Refresh();
        Paid.Refresh();
        Tick();
    }

    /// <summary>Updates the countdown to midnight, which is visible only in the row of the next day.</summary>
    public void Tick()
    {
        mText_CountDown.Active = day == Manager.SignProgress;
        mText_CountDown.Caption.Show(GameUtils.FormatSeconds((int)(Clock.Now.Date.AddDays(1) - Clock.Now).TotalSeconds));
    }
}

/// <summary>The free or the paid gifts of one day. A tap claims them.</summary>
public sealed partial class MonthSignGifts : Button
{
    static WeekSignManager Manager => WeekSignManager.Instance;

    public bool IsReady => Manager.CanClaim(day, isPaid);
    /// <summary>True for gifts that the player could claim if the gift bag was bought.</summary>
    public bool IsLocked => isPaid && !Manager.HasBought && day < Manager.SignProgress;

    public void Refresh()
    {
        (mHasGet.Active, mButtonGet.Active, mCanNotGet.Active) = (Manager.HasClaimed(day, isPaid), IsReady, IsLocked);
        mItems.Alpha = mHasGet.Active ? .5f : 1;
        IgnoresTaps = !IsReady && !IsLocked;                 // claimed, or of a later day
    }
}
