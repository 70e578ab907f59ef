using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Easter event: a trail with three large prizes. It is shorter for players at high levels, who win fewer levels a day. Not released yet.
/// </summary>
public sealed class EasterPushLvManager()
    : TrailManager("EasterPushLvManager", new("zvq_EasterPushLv_2021_3_29_to_4_11", new(2021, 3, 29), new(2021, 4, 11)))
{
    const int FirstHighLevel = 1400;

    /// <summary>Numbers of levels from the start of the trail to each prize.</summary>
    static readonly int[] UsualDistances = [25, 50, 100], ShortDistances = [10, 20, 40];
    static readonly RewardBundle[] Prizes =
    [
        Goods.OfEach(1, coins: 200, lifeMinutes: 180),
        Goods.OfEach(2, coins: 500, lifeMinutes: 1440),
        Goods.OfEach(5, coins: 1000, lifeMinutes: 2880),
    ];

    readonly Saved<int>[] distances =
        [.. UsualDistances.Select(static (distance, i) => new Saved<int>($"zvq_KeyStep_{i + 1}_EasterPushLvManager", distance))];

    public static EasterPushLvManager Instance => RunningGame.Get<EasterPushLvManager>();

    /// <summary>
    /// Prizes of the trail. The player has to reach a prize's level, but not to win it: hence one level less than the distance.
    /// </summary>
    public override IReadOnlyList<TrailStep> Steps =>
        [.. distances.Zip(Prizes, static (levels, prize) => new TrailStep(levels - 1, prize))];

    /// <summary>Level with a prize, as the number that players see.</summary>
    public int LevelOf(int step) => StartLv + distances[step];

    public override void Begin(Period period)
    {
        base.Begin(period);
        var isHigh = ProgressManager.Instance.currentLevelIndex >= FirstHighLevel;
        foreach (var (i, distance) in (isHigh ? ShortDistances : UsualDistances).Index()) distances[i].Value = distance;
    }

    protected override void OnClaimed() => AdjustEventTable.TrackMoment($"easter_present_{GetPrizeCount}");
}
