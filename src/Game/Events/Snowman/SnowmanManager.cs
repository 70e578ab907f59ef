using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Event in which the player builds a snowman by winning levels. Each of its ten stages has a prize, and surplus wins count for the next
/// stage. The finished snowman is shown on the map. Not released yet: see <see cref="EventGate"/>.
/// </summary>
public sealed class SnowmanManager() : DatedEventManager(
    "zvq_KeyIsValid_SnowmanManager", "zvq_KeyEndTime_SnowmanManager", "zvq_KeyOpenStatus_SnowmanManager",
    new EventDate("zvq_Snowman_2020_12_21_To_1_3", new(2020, 12, 21), new(2021, 1, 3))), ILevelWonListener
{
    /// <summary>
    /// Last level index at which stages take their full number of wins. Later levels are harder, so their players need fewer wins.
    /// </summary>
    const int LastLevelWithFullWins = 1099;

    static readonly (int Wins, int LateWins, RewardBundle Prize)[] Stages =
    [
        (3, 3, Goods.Of(coins: 15, lifeMinutes: 30)),
        (5, 5, Goods.Of(coins: 25, rockets: 1)),
        (10, 8, Goods.Of(coins: 50, bombs: 1)),
        (15, 10, Goods.Of(coins: 75, colourBalls: 1)),
        (20, 10, Goods.Of(coins: 100, lifeMinutes: 30)),
        (25, 10, Goods.Of(coins: 125, rockets: 1, colourBalls: 1)),
        (25, 10, Goods.Of(coins: 125, bombs: 1, colourBalls: 1)),
        (30, 15, Goods.Of(coins: 150, lifeMinutes: 30)),
        (30, 15, Goods.Of(coins: 150, rockets: 2, colourBalls: 2)),
        (35, 15, Goods.Of(coins: 200, bombs: 2, colourBalls: 2)),
    ];

    public static int StageCount => Stages.Length;

    readonly Saved<int> curStage = new("zvq_KeyCurStage_SnowmanManager"),
        progressInCurStage = new("zvq_KeyProgressInCurStage_SnowmanManager");
    /// <summary>Counts how often the window was shown.</summary>
    public readonly ShowCounter ShowCounter = new("zvq_KeyPopCount_SnowmanManager", "zvq_KeyLastPopResetTime_SnowmanManager");

    public static SnowmanManager Instance => RunningGame.Get<SnowmanManager>();

    protected override int FirstLevel => EventGate.UnlockLevel;

    /// <summary>Clears the progress. A finished snowman stays on the map after the event.</summary>
    protected override void Reset()
    {
        ShowCounter.Clear();
        progressInCurStage.Value = 0;
        if (!IsDone) curStage.Value = 0;
    }

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && !IsDone) ShowCounter.BeginDay();
    }

    public override void Begin(Period period)
    {
        curStage.Value = 0;
        base.Begin(period);
        AdjustEventTable.TrackMoment("snowman_started");
    }

    // ---- stages

    /// <summary>Index of the current stage; <see cref="StageCount"/> when the snowman is finished.</summary>
    public int CurStage => curStage;
    public int ProgressInCurStage => progressInCurStage;
    public bool IsDone => curStage >= Stages.Length;

    /// <summary>Number of wins that the current stage takes, which depends on the player's level.</summary>
    public int StageTarget
    {
        get
        {
            var (wins, lateWins, _) = Stages[Math.Min(curStage, Stages.Length - 1)];
            return ProgressManager.Instance.currentLevelIndex > LastLevelWithFullWins ? lateWins : wins;
        }
    }

    /// <summary>Prize of the current stage; null when the snowman is finished.</summary>
    public RewardBundle? StagePrize => IsDone ? null : Stages[curStage].Prize;

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (IsValid && !IsDone) progressInCurStage.Value++;
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && !IsDone && progressInCurStage >= StageTarget;

    public RewardBundle ClaimStagePrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Stages[curStage].Prize;
        Give(prize);
        progressInCurStage.Value -= StageTarget;
        curStage.Value++;
        AdjustEventTable.TrackMoment($"snowman_stage_{curStage.Value}");
        return prize;
    }
}
