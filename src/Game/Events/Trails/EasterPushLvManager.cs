using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Easter event with three large prizes. The trail to them is shorter for players at high levels, who win fewer levels a day.
/// </summary>
public sealed class EasterPushLvManager()
    : TrailManager("EasterPushLvManager", new("zvq_EasterPushLv_2021_3_29_to_4_11", new(2021, 3, 29), new(2021, 4, 11)))
{
    const int FirstHighLevel = 1400;

    static readonly int[] UsualSizes = [25, 50, 100], ShortSizes = [10, 20, 40];
    static readonly RewardBundle[] Prizes =
    [
        Goods.OfEach(1, coins: 200, lifeMinutes: 180),
        Goods.OfEach(2, coins: 500, lifeMinutes: 1440),
        Goods.OfEach(5, coins: 1000, lifeMinutes: 2880),
    ];

    readonly Saved<int>[] sizes =
        [.. UsualSizes.Select(static (size, i) => new Saved<int>($"zvq_KeyStep_{i + 1}_EasterPushLvManager", size))];

    public static EasterPushLvManager Instance => RunningGame.Get<EasterPushLvManager>();

    /// <summary>Steps of the trail. Each is one level shorter than its size, because the last level needs to be reached, not won.</summary>
    public override IReadOnlyList<TrailStep> Steps => [.. sizes.Zip(Prizes, static (size, prize) => new TrailStep(size - 1, prize))];

    /// <summary>Number of the level at which a prize waits, as players read it.</summary>
    public int LevelOf(int step) => StartLv + sizes[step];

    public override void Begin(Period period)
    {
        base.Begin(period);
        var isHigh = ProgressManager.Instance.currentLevelIndex >= FirstHighLevel;
        foreach (var (i, size) in (isHigh ? ShortSizes : UsualSizes).Index()) sizes[i].Value = size;
    }

    protected override void OnClaimed() => AdjustEventTable.TrackMoment($"easter_present_{GetPrizeCount}");
}
