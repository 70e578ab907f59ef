using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Rankings;

/// <summary>A first contest for stars. It comes once and ends tomorrow at midnight; on the way to 90 stars there are presents for everybody.</summary>
public sealed class NoviceStarCompetitionManager() : StarContestManager(nameof(NoviceStarCompetitionManager),
    [Goods.Of(coins: 300), Goods.Of(coins: 200), Goods.Of(coins: 100), Goods.Of(hammers: 3), Goods.Of(hammers: 2), .. Enumerable.Repeat(Goods.Of(hammers: 1), 5)]), IRunsAlone, IOffersMoreStars
{
    const string Name = "zvq_NoviceStarCompetition_ID_2021_9_6";

    public static readonly IReadOnlyList<(int Stars, RewardBundle Prize)> Milestones =
        [(15, Goods.Of(lifeMinutes: 30)), (45, Goods.Of(hammers: 1, crossRockets: 1, ferrisWheels: 1)), (90, Goods.Of(coins: 100))];

    /// <summary>The names of those that have begun, each followed by a comma.</summary>
    readonly Saved<string> opened = new("zvq_KeyOpenStatus_NoviceStarCompetitionManager", "");
    readonly Saved<int> claimed = new("zvq_KeyGetPersonalPrizeCount_NoviceStarCompetitionManager");

    public static NoviceStarCompetitionManager Instance => RunningGame.Get<NoviceStarCompetitionManager>();

    /// <summary>A tournament that runs keeps the ranking for itself.</summary>
    protected override Period? FindPeriod() =>
        opened.Value.Contains(Name) || StarCollectActivityManager.Instance.IsValid || CollectActivityManager.Instance.IsValid ? null : Period.UntilNight(Now, 1);

    public override void Begin(Period period)
    {
        base.Begin(period);
        opened.Value += $"{Name},";
    }

    protected override void Reset()
    {
        base.Reset();
        (claimed.Value, StarRate) = (0, 1);
    }

    // ---- more stars for a level

    /// <summary>So often the stars of the next won level count.</summary>
    public int StarRate { get; set; } = 1;

    public override void AddProgress(int stars, int level)
    {
        base.AddProgress(stars * StarRate, level);
        StarRate = 1;
    }

    // ---- the prizes

    /// <summary>So many of the presents on the way the player has taken.</summary>
    public int Claimed => claimed;
    bool CanClaimPresent => IsUnlocked && IsValid && claimed < Milestones.Count && Progress >= Milestones[claimed].Stars;
    public override bool CanClaimPrize => CanClaimPresent || CanClaimPlacePrize;

    /// <summary>All that are due, and at the end that of the place.</summary>
    public override RewardBundle ClaimPrize()
    {
        var all = new RewardBundle();
        while (CanClaimPresent)
        {
            var present = Milestones[claimed].Prize;
            claimed.Value++;
            PlayerDataManager.Instance.Grant(present, PrizeReason, CoinGainSource.activity);
            all += present;
        }
        return all + base.ClaimPrize();
    }

    protected override string NameOfPlace(int place) => $"novice_stars_place_{place switch { < 3 => $"{place + 1}", < 5 => "4_to_5", _ => "6_to_10" }}";
}
