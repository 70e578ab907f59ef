using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The shop, wherever the player needs coins. It drops in from above, and whatever was open stays beneath.</summary>
public sealed partial class ShopWindow : WindowBase
{
    double openedAt;

    protected override void OnCreated() => Attach(new HoldsBanner());

    protected override void PopIn()
    {
        openedAt = Clock.Time;
        AdjustEventTable.TrackEvent("2_open_shoppage_op_imp");
        DropIn();
    }

    /// <summary>Tells from where the player came.</summary>
    public static void TrackEntrance(string from) => AnalyticsSdkBridge.TrackEvent("enter_store", new() { ["enter"] = from });

    protected override void OnClose()
    {
        PlayClick();
        AnalyticsSdkBridge.TrackEvent("leave_shop", new() { ["stay_time"] = (int)(Clock.Time - openedAt) });
        DropOut();
    }

    protected override void OnHidden() => PurchaseContextBuilder.Instance.SetTag("");

    /// <summary>All products at once, from so far down.</summary>
    public void ShowAll(float from = 0)
    {
        mStall.List.ShowAll();
        After(.1f, () => mStall.Scroll.Offset = from);
    }
}
