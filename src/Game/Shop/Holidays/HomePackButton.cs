namespace Cubegrove.Game.Shop;

/// <summary>Button in an event's window. Opens the window of a holiday pack that contains items for this event.</summary>
public class HomePackButton<TWindow> : Button where TWindow : HolidayPackWindow, new()
{
    readonly HomePackManager<TWindow> packs;
    readonly Badge mDiscount = Badge(Red);

    public HomePackButton(HomePackManager<TWindow> packs) : base(packs.Picture)
    {
        (this.packs, Width) = (packs, 80);
        Add(mDiscount.At(Bottom, over: 8));
    }

    protected override void OnCreated() => this.OnTap(static () => PanelHelper.ShowPanel<TWindow>());

    protected override void OnShown()
    {
        mDiscount.Active = packs.Discount != "";
        mDiscount.Caption.Show(packs.Discount);
    }
}

public sealed class FatherDayPackButton() : HomePackButton<FatherDayPackWindow>(FatherDayPackManager.Instance);
