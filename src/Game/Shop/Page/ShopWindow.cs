using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The shop as a window, opened wherever the player lacks coins. It drops in from above, over the windows that are open.</summary>
public sealed partial class ShopWindow : WindowBase
{
    double openedAt;

    protected override void OnCreated() => Attach(new HidesBanner());

    protected override void PopIn()
    {
        openedAt = Clock.Time;
        AdjustEventTable.TrackEvent("2_open_shoppage_op_imp");
        DropIn();
    }

    /// <summary>Reports from which window the player has opened the shop.</summary>
    public static void TrackEntrance(string from) => AnalyticsSdkBridge.TrackEvent("enter_store", new() { ["enter"] = from });

    protected override void OnClose()
    {
        PlayClick();
        AnalyticsSdkBridge.TrackEvent("leave_shop", new() { ["stay_time"] = (int)(Clock.Time - openedAt) });
        DropOut();
    }

    protected override void OnHidden() => PurchaseContextBuilder.Instance.SetTag("");

    /// <summary>Shows all products, scrolled down by <paramref name="from"/> units.</summary>
    public void ShowAll(float from = 0)
    {
        mStall.List.ShowAll();
        RunningGame.Current.Screen.Layout();                 // scrolling needs the height of the list
        mStall.Scroll.Offset = MathF.Min(from, mStall.Scroll.MaxOffset);
    }
}
