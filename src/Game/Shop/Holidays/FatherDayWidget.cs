using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Banner above the festival's events before a level. Shows the festival's name and dates, and opens the window of its pack.
/// </summary>
public sealed class FatherDayWidget : Element
{
    readonly Button mGroup = new("ui/pill");
    readonly Badge mDiscount = Badge(Red);

    static FatherDayPackManager Pack => FatherDayPackManager.Instance;

    public FatherDayWidget() => Fill(mGroup.With(Row(
        new Picture("shop/harbour") { Height = 84 }.With(mDiscount.At(Bottom, over: 8)),
        Column(Label(Violet, "MaritimeFestival", Large).Left(), Label(Violet).Show(Pack.Days).Left()).Gap(Small))).In(Left));

    protected override void OnCreated() => mGroup.OnTap(OnTapped);

    protected override void OnShown() => Every(1, () =>
    {
        mGroup.Active = Pack.IsValid;
        mDiscount.Caption.Show(Pack.Discount);
    });

    /// <summary>Hides the level preview while the window of the pack is open.</summary>
    static void OnTapped()
    {
        if (!Pack.IsValid) return;
        var preview = PanelHelper.Open<LevelPreviewWindow>().FirstOrDefault();
        preview?.Active = false;
        PanelHelper.ShowPanel<FatherDayPackWindow>(window => window.SetOnClosed(() => preview?.Active = true));
    }
}
