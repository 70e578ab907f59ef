using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Who collects most in its period wins. Does not run yet.</summary>
public sealed class CollectActivityManager() : EventManager("zvq_KeyIsValid_CollectActivityManager", "zvq_KeyEndTime_CollectActivityManager"), IAddsToPurchases
{
    readonly Saved<int> progress = new("zvq_KeyProgress_CollectActivityManager");

    public static CollectActivityManager Instance => RunningGame.Get<CollectActivityManager>();

    protected override int FirstLevel => EventGate.From(0);
    protected override Period? FindPeriod() => null;
    protected override void Reset() => progress.Value = ShownCount = 0;

    public int Progress => progress;

    /// <summary>What the player was shown of it: the rest still flies.</summary>
    public int ShownCount { get; private set; }

    public void AddProgress(int count) => progress.Value += count;
    public void SyncShownCount() => ShownCount = progress;

    string IAddsToPurchases.Picture => "icon_flower";
    int IAddsToPurchases.CountWith(ShopProductInfo product) => IsValid ? product.eventItems : 0;
    void IAddsToPurchases.Take(int count) => AddProgress(count);
}
