using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Three great presents at Easter. Who has come far wins fewer levels a day, and has a shorter way to them.</summary>
public sealed class EasterPushLvManager() : TrailManager("EasterPushLvManager", new("zvq_EasterPushLv_2021_3_29_to_4_11", new(2021, 3, 29), new(2021, 4, 11)))
{
    const int Far = 1400;

    static readonly int[] Usual = [25, 50, 100], Shorter = [10, 20, 40];
    static readonly RewardBundle[] Prizes = [Goods.OfEach(1, coins: 200, lifeMinutes: 180), Goods.OfEach(2, coins: 500, lifeMinutes: 1440), Goods.OfEach(5, coins: 1000, lifeMinutes: 2880)];

    readonly Saved<int>[] sizes = [.. Usual.Select(static (size, i) => new Saved<int>($"zvq_KeyStep_{i + 1}_EasterPushLvManager", size))];

    public static EasterPushLvManager Instance => RunningGame.Get<EasterPushLvManager>();

    /// <summary>Who is about to play the last level of a step has won those before it, and has earned the present.</summary>
    public override IReadOnlyList<TrailStep> Steps => [.. sizes.Zip(Prizes, static (size, prize) => new TrailStep(size - 1, prize))];

    /// <summary>The number that the player reads there.</summary>
    public int LevelOf(int step) => StartLv + sizes[step];

    public override void Begin(Period period)
    {
        base.Begin(period);
        foreach (var (i, size) in (ProgressManager.Instance.currentLevelIndex < Far ? Usual : Shorter).Index()) sizes[i].Value = size;
    }

    protected override void OnClaimed() => AdjustEventTable.TrackMoment($"easter_present_{GetPrizeCount}");
}
