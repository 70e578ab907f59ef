using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Four bell contests at the end of November. Not released yet, and nothing opens their window.</summary>
public sealed class ThanksgivingCollectManager() : BellContestManager(
    "zvq_Key*_ThanksgivingCollectManager", "zvq_KeyOpenStatus_ThanksgivingCollectManager_20201026", "thanksgiving_bells", paidKey: null,
    [Goods.Of(coins: 1000), Goods.Of(coins: 500), Goods.Of(coins: 250), .. Enumerable.Repeat(Goods.Of(hammers: 3), 7)],
    new("zvq_CollectActivity_2020_11_20_to_11_22", new(2020, 11, 20), new(2020, 11, 22)),
    new("zvq_CollectActivity_2020_11_23_to_11_24", new(2020, 11, 23), new(2020, 11, 24)),
    new("zvq_CollectActivity_2020_11_25_to_11_26", new(2020, 11, 25), new(2020, 11, 26)),
    new("zvq_CollectActivity_2020_11_27_to_11_29", new(2020, 11, 27), new(2020, 11, 29)))
{
    public static ThanksgivingCollectManager Instance => RunningGame.Get<ThanksgivingCollectManager>();

    public override IReadOnlyList<Milestone> Milestones { get; } =
    [
        new(100, Goods.Of(coins: 25, rockets: 1)),
        new(300, Goods.Of(coins: 50, rockets: 1, hammers: 1)),
        new(600, Goods.Of(coins: 100, rockets: 1, hammers: 1, crossRockets: 1)),
    ];

    protected override ActivityRanking Players => ThanksgivingCollectDataManager.Instance;
    protected override bool PaysLessToFew => false;
    protected override ItemChangeReason PrizeReason => ItemChangeReason.activity;
}

/// <summary>Ranking of the November bell contests.</summary>
public sealed class ThanksgivingCollectDataManager() : GradualRanking("ThanksgivingCollectDataManager", ActivityRankType.collect_activity)
{
    public static ThanksgivingCollectDataManager Instance => RunningGame.Get<ThanksgivingCollectDataManager>();

    protected override IEnumerable<ContestManager> Contests => [ThanksgivingCollectManager.Instance];
}

/// <summary>Window of the November bell contests. Cranberries ripen as the player collects bells.</summary>
public sealed class ThanksgivingCollectWindow() : ContestWindow(
    "HappyThanksgiving", "CollectCranberryDesc", ThanksgivingCollectManager.Instance,
    new Harvest("collect/bog", "collect/berries-green", "collect/berries"));
