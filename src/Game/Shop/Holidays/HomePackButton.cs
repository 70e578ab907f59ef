using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>Button in an event's window. Opens the window of a holiday pack that contains items for this event.</summary>
public class HomePackButton<TWindow> : Button, IPurchaseWindow where TWindow : HolidayPackWindow, new()
{
    readonly HomePackManager<TWindow> packs;
    readonly Badge mDiscount = Badge(Red);

    public HomePackButton(HomePackManager<TWindow> packs) : base(packs.Picture)
    {
        (this.packs, Width) = (packs, 80);
        Add(mDiscount.At(Bottom, over: 8));
    }

    protected override void OnCreated() => this.OnTap(static () => PanelHelper.ShowPanel<TWindow>());

    protected override void OnShown() => ShowDiscount();
    void IPurchaseWindow.OnPurchased() => ShowDiscount();    // each payment can change the offer

    void ShowDiscount()
    {
        mDiscount.Active = packs.Discount != "";
        mDiscount.Caption.Show(packs.Discount);
    }
}

public sealed class FatherDayPackButton() : HomePackButton<FatherDayPackWindow>(FatherDayPackManager.Instance);
