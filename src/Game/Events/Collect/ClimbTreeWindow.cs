using Cubegrove.Game.Rankings;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Window of the September bell contests that shows the ranking as a tree.</summary>
public sealed class ClimbTreeWindow : ContestWindow, IHidesCoins
{
    readonly FatherDayPackButton mButtonPack = new();

    public ClimbTreeWindow() : base("ClimbTreeTitle", CollectActivityManager.Instance, new ClimbTree()) => FillTop(mButtonPack);

    protected override void OnShown()
    {
        base.OnShown();
        AnalyticsSdkBridge.TrackEvent("marathon_act", new() { ["UI_showTimeToday"] = CollectActivityManager.Instance.ShowCounter.Count });
    }

    protected override void Refresh()
    {
        base.Refresh();
        mButtonPack.Active = CollectActivityManager.Instance.IsValid;
    }
}
