using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Who collects most in its period wins. Does not run yet.</summary>
public sealed class CollectActivityManager() : EventManager("zvq_KeyIsValid_CollectActivityManager", "zvq_KeyEndTime_CollectActivityManager"), IAddsToPurchases, IStandsBeforeLevel
{
    readonly Saved<int> progress = new("zvq_KeyProgress_CollectActivityManager");

    public static CollectActivityManager Instance => RunningGame.Get<CollectActivityManager>();

    protected override int FirstLevel => EventGate.From(0);
    protected override Period? FindPeriod() => null;
    protected override void Reset() => progress.Value = ShownCount = 0;

    public int Progress => progress;

    /// <summary>What the player was shown of it: the rest still flies.</summary>
    public int ShownCount { get; private set; }

    public void AddProgress(int count)
    {
        progress.Value += count;
        BellRankingDataManager.Instance.Refresh();
    }

    public void SyncShownCount() => ShownCount = progress;

    string IAddsToPurchases.Picture => "icon_flower";
    int IAddsToPurchases.CountWith(ShopProductInfo product) => IsValid ? product.eventItems : 0;
    void IAddsToPurchases.Take(int count) => AddProgress(count);

    string IStandsBeforeLevel.Picture => "icon_flower";

    void IStandsBeforeLevel.Name(Text caption)
    {
        if (IsValid) caption.ShowTimeLeft(GetRemainingSeconds()); else caption.Show("9.8~9.17");
    }

    void IStandsBeforeLevel.OnTapped()
    {
        if (!EventGate.Refuses()) PanelHelper.ShowPanel(progress > 0 ? "ClimbTreeWindow" : "CollectActivityNoticeWindow");
    }
}
