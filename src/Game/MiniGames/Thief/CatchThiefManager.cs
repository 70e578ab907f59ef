using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Event in which a thief flees over the map. The player has half an hour to win all levels up to the thief. Each catch brings a small
/// reward, and after fifteen catches the player can open a piggy bank for free. The game doesn't start this event by itself yet.
/// </summary>
public sealed class CatchThiefManager() : EventManager("zvq_KeyIsValid_CatchThiefManager", "zvq_KeyEndTime_CatchThiefManager")
{
    /// <summary>Number of catches for a free piggy bank.</summary>
    public const int CatchesForBank = 15;
    const int Coins = 25, Lives = 1;
    /// <summary>Number of levels from the player's level at the start to each of the two places where the thief stops.</summary>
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
    /// Returns a period only for players in the group "thief". There must be enough levels for the thief's
    /// path, and a pause after the start of the last chase.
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

    /// <summary>Level at which the map shows the thief, who may be about to run on; null if there is no thief.</summary>
    public int? ThiefLevel
    {
        get => IsValid && thiefPos != Nowhere ? thiefPos.Value : null;
        set => thiefPos.Value = value ?? Nowhere;
    }

    /// <summary>Level at which the thief stops next.</summary>
    public int NextStop => startPos + (Level < startPos + FirstStop ? FirstStop : LastStop);

    public bool IsThiefReachable => IsUnlocked && IsRunning && Level >= NextStop;

    // ---- the catch

    /// <summary>Number of catches since the last free piggy bank.</summary>
    public int Progress => progress;
    public bool HasReachedEnd => progress >= CatchesForBank;
    /// <summary>True from the catch that completes the progress until the next one.</summary>
    public bool IsProgressFull => progress == CatchesForBank;
    public void ResetProgress() => progress.Value = 0;

    /// <summary>Ends the chase, gives the reward and returns it. Returns an empty bundle if the player hasn't reached the thief.</summary>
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
