using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// A thief runs off over the map, and the player has half an hour to win the levels up to him. Each catch pays a little, and fifteen of them
/// open a piggy bank for nothing. No chase begins by itself yet.
/// </summary>
public sealed class CatchThiefManager() : EventManager("zvq_KeyIsValid_CatchThiefManager", "zvq_KeyEndTime_CatchThiefManager")
{
    /// <summary>After so many catches a piggy bank is opened.</summary>
    public const int CatchesForBank = 15;
    const int Coins = 25, Lives = 1;
    /// <summary>So many levels before the player he waits first, and there he runs on to his last hiding place.</summary>
    const int FirstStop = 7, LastStop = 10;
    const int Nowhere = -1;

    static readonly TimeSpan Lasts = TimeSpan.FromMinutes(30), BetweenStarts = TimeSpan.FromMinutes(20), BetweenStartsInEditor = TimeSpan.FromMinutes(2);
    static readonly PrizeKind[] Boosters = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall];

    readonly Saved<int> progress = new("zvq_KeyPiggyBankProgress_CatchThiefManager"), popCount = new("zvq_KeyPopCount_CatchThiefManager");
    readonly Saved<int> startPos = new("zvq_KeyStartPos_CatchThiefManager", Nowhere), thiefPos = new("zvq_KeyThiefCurPos_CatchThiefManager", Nowhere);
    readonly Saved<DateTime> lastStartTime = new("zvq_KeyLastStartTime_CatchThiefManager");

    public static CatchThiefManager Instance => RunningGame.Get<CatchThiefManager>();

    static int Level => ProgressManager.Instance.currentLevelIndex;

    // ---- the chase

    protected override int FirstLevel => MiscConfigManager.GetPiggyBankUnlockLevel();

    /// <summary>Only for some players, and where the way is long enough. One who was caught soon comes back sooner.</summary>
    protected override Period? FindPeriod()
    {
        var pause = RunningGame.Current.IsInsideEditor ? BetweenStartsInEditor : BetweenStarts;
        return FeatureAndStrategyManager.Instance.HasActiveStrategy(StrategyId.thief) && Level + LastStop < ProgressManager.Instance.levels.Count - 1 && Now - lastStartTime > pause
            ? new(Now, Clock.In(Lasts))
            : null;
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        lastStartTime.Value = Now;
        startPos.Value = thiefPos.Value = Level;
        AdjustEventTable.TrackMoment("thief_started");
    }

    protected override void Reset() => (popCount.Value, startPos.Value, thiefPos.Value) = (0, Nowhere, Nowhere);

    /// <summary>Each chase is announced once.</summary>
    public bool ShouldPop => IsUnlocked && IsValid && popCount < 1;
    public void CountPop() => popCount.Value++;

    /// <summary>Where the map shows him; he may still be on his way from there.</summary>
    public int? ThiefLevel
    {
        get => IsValid && thiefPos != Nowhere ? thiefPos.Value : null;
        set => thiefPos.Value = value ?? Nowhere;
    }

    /// <summary>Where he waits for the player, or runs to.</summary>
    public int NextStop => startPos + (Level < startPos + FirstStop ? FirstStop : LastStop);

    public bool IsThiefReachable => IsUnlocked && IsRunning && Level >= NextStop;

    // ---- the catch

    /// <summary>How often he was caught since a bank was last opened for it.</summary>
    public int Progress => progress;
    public bool HasReachedEnd => progress >= CatchesForBank;
    /// <summary>This catch was the one that opens the bank.</summary>
    public bool IsProgressFull => progress == CatchesForBank;
    public void ResetProgress() => progress.Value = 0;

    /// <summary>Ends the chase, and tells what it has paid: nothing while he is out of reach.</summary>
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
