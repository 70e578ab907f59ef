using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Event in which a thief flees over the map. The player has half an hour to win the levels up to the thief. Each catch pays a
/// small reward, and fifteen catches open a piggy bank for free. The game doesn't start this event by itself yet.
/// </summary>
public sealed class CatchThiefManager() : EventManager("zvq_KeyIsValid_CatchThiefManager", "zvq_KeyEndTime_CatchThiefManager")
{
    /// <summary>Number of catches that open a piggy bank.</summary>
    public const int CatchesForBank = 15;
    const int Coins = 25, Lives = 1;
    /// <summary>Numbers of levels between the player's start and the two places where the thief waits.</summary>
    const int FirstStop = 7, LastStop = 10;
    const int Nowhere = -1;

    static readonly TimeSpan
        Duration = TimeSpan.FromMinutes(30),
        TimeBetweenStarts = TimeSpan.FromMinutes(20),
        TimeBetweenStartsInEditor = TimeSpan.FromMinutes(2);
    static readonly PrizeKind[] Boosters = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall];

    readonly Saved<int>
        progress = new("zvq_KeyPiggyBankProgress_CatchThiefManager"),
        popCount = new("zvq_KeyPopCount_CatchThiefManager"),
        startPos = new("zvq_KeyStartPos_CatchThiefManager", Nowhere),
        thiefPos = new("zvq_KeyThiefCurPos_CatchThiefManager", Nowhere);
    readonly Saved<DateTime> lastStartTime = new("zvq_KeyLastStartTime_CatchThiefManager");

    public static CatchThiefManager Instance => RunningGame.Get<CatchThiefManager>();

    static int Level => ProgressManager.Instance.currentLevelIndex;

    // ---- the chase

    protected override int FirstLevel => MiscConfigManager.GetPiggyBankUnlockLevel();

    /// <summary>
    /// Starts a chase for players of the group "thief", if enough levels lie ahead and the last chase began long enough ago.
    /// </summary>
    protected override Period? FindPeriod()
    {
        var pause = RunningGame.Current.IsInsideEditor ? TimeBetweenStartsInEditor : TimeBetweenStarts;
        var isOpen = FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.thief);
        var hasRoom = Level + LastStop < ProgressManager.Instance.levels.Count - 1;
        return isOpen && hasRoom && Now - lastStartTime > pause ? new(Now, Clock.In(Duration)) : null;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        lastStartTime.Value = Now;
        startPos.Value = thiefPos.Value = Level;
        AdjustEventTable.TrackMoment("thief_started");
    }

    protected override void Reset() => (popCount.Value, startPos.Value, thiefPos.Value) = (0, Nowhere, Nowhere);

    /// <summary>True until the current chase has been announced to the player.</summary>
    public bool ShouldPop => IsUnlocked && IsValid && popCount < 1;
    public void CountPop() => popCount.Value++;

    /// <summary>Level at which the map shows the thief, or null. The thief may still be running from there.</summary>
    public int? ThiefLevel
    {
        get => IsValid && thiefPos != Nowhere ? thiefPos.Value : null;
        set => thiefPos.Value = value ?? Nowhere;
    }

    /// <summary>Level at which the thief waits for the player, or to which the thief runs.</summary>
    public int NextStop => startPos + (Level < startPos + FirstStop ? FirstStop : LastStop);

    public bool IsThiefReachable => IsUnlocked && IsRunning && Level >= NextStop;

    // ---- the catch

    /// <summary>Number of catches since a piggy bank was last opened for them.</summary>
    public int Progress => progress;
    public bool HasReachedEnd => progress >= CatchesForBank;
    /// <summary>True if the last catch has just completed the progress.</summary>
    public bool IsProgressFull => progress == CatchesForBank;
    public void ResetProgress() => progress.Value = 0;

    /// <summary>Ends the chase, grants the reward and returns it. Returns an empty reward while the thief is out of reach.</summary>
    public RewardBundle GrantCatchReward()
    {
        if (!IsThiefReachable) return new();
        var prize = Goods.Of(coins: Coins, lives: Lives) + Goods.Of(Boosters[Dice.Game.Below(Boosters.Length)], 1);
        Give(prize);
        progress.Value++;
        End();
        AdjustEventTable.TrackMoment("thief_caught");
        return prize;
    }
}
