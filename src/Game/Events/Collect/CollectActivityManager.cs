using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Four bell contests on ten days in September. <see cref="ClimbTreeWindow"/> shows the ranking as a tree,
/// <see cref="CollectActivityWindow"/> as a list below the prizes that players get for a number of bells. Not released yet.
/// </summary>
public sealed class CollectActivityManager() : BellContestManager(
    "zvq_Key*_CollectActivityManager", "zvq_KeyOpenStatus_CollectActivityManager_20201013", "bells",
    "zvq_KeyCashNum_CollectActivityManager", Prizes,
    new("veko_CollectActivity_2023_9_8_to_9_10", new(2023, 9, 8), new(2023, 9, 10)),
    new("veko_CollectActivity_2023_9_11_to_9_12", new(2023, 9, 11), new(2023, 9, 12)),
    new("veko_CollectActivity_2023_9_13_to_9_14", new(2023, 9, 13), new(2023, 9, 14)),
    new("veko_CollectActivity_2023_9_15_to_9_17", new(2023, 9, 15), new(2023, 9, 17))),
    IPurchaseBonusSource, ILevelEntrySource, IHomeEntrySource
{
    /// <summary>Prizes by place, best first. The New Year contest has the same.</summary>
    internal static readonly RewardBundle[] Prizes =
    [
        Goods.Of(coins: 1000), Goods.Of(coins: 500), Goods.Of(coins: 250),
        Goods.Of(hammers: 3), Goods.Of(hammers: 3), .. Enumerable.Repeat(Goods.Of(hammers: 1), 5),
    ];

    public static CollectActivityManager Instance => RunningGame.Get<CollectActivityManager>();

    public override IReadOnlyList<Milestone> Milestones { get; } =
    [
        new(50, Goods.Of(lifeMinutes: 30)),
        new(250, Goods.Of(lifeMinutes: 30, rocketMinutes: 30)),
        new(600, Goods.Of(lifeMinutes: 30, hammers: 1)),
    ];

    protected override ActivityRanking Players => BellRankingDataManager.Instance;
    /// <summary>Returns null while the New Year contest runs, because both use the same ranking.</summary>
    protected override Period? FindPeriod() => IExclusiveEvent.Any || Players.IsInUse ? null : base.FindPeriod();

    // ---- bells from purchases

    /// <summary>Adds bells that weren't won in a level. Does nothing if no contest is running.</summary>
    public void AddProgress(int count)
    {
        if (IsValid) AddProgress(count, ProgressManager.Instance.currentLevelIndex - 1);
    }

    string IPurchaseBonusSource.Picture => "icon_flower";
    int IPurchaseBonusSource.CountFor(ShopProductInfo product) => IsValid ? product.eventItems : 0;
    void IPurchaseBonusSource.Take(int count) => AddProgress(count);

    // ---- on the home screen and before a level

    HomeSign? IHomeEntrySource.Sign => IsValid ? new("icon_flower", GetRemainingSeconds()) { HasAlert = CanClaimPrize } : null;
    void IHomeEntrySource.OnTapped() => Open(PlayLevel.Open);

    string ILevelEntrySource.Picture => "icon_flower";
    int? ILevelEntrySource.SecondsLeft => IsValid ? GetRemainingSeconds() : null;

    void ILevelEntrySource.OnTapped()
    {
        if (IsValid || !EventGate.TellIfLocked()) Open(play: null);
    }

    /// <summary>Opens the ranking, or an explanation of the contest if the player has no bells yet.</summary>
    void Open(Action? play)
    {
        if (Progress < 1) PanelHelper.ShowPanel<CollectActivityNoticeWindow>();
        else PanelHelper.ShowPanel<ClimbTreeWindow>(window => window.Setup(play));
    }
}
