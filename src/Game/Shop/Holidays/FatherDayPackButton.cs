namespace Cubegrove.Game.Shop;

/// <summary>Leads to the pack of the harbour festival, from windows of events to which it adds something.</summary>
public sealed class FatherDayPackButton : Button
{
    readonly Badge mDiscount = Badge(Red);

    public FatherDayPackButton() : base("shop/harbour")
    {
        Width = 80;
        Add(mDiscount.At(Bottom, over: 8));
    }

    protected override void OnCreated() => Clicked += static () =>
    {
        PlayClick();
        PanelHelper.ShowPanel<FatherDayPackWindow>();
    };

    protected override void OnShown() => mDiscount.Caption.Show(FatherDayPackManager.Instance.Discount);
}
