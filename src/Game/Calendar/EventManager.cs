using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Calendar;

/// <summary>
/// Base of everything that runs for a time: races, missions, collections. From some level on it begins, ends, and begins anew; both
/// happen when the player comes to the map, or at midnight while he is there. An event says when it is open and what is set back between two times.
/// </summary>
public abstract class EventManager(string isValidKey, string endTimeKey) : IKeptUp
{
    const int Over = -1;

    readonly Saved<bool> isValid = new(isValidKey);
    readonly Saved<DateTime> endTime = new(endTimeKey);

    /// <summary>It has begun and hasn't ended. Its time may be up already: then a prize waits, or the player hasn't seen yet how it went.</summary>
    public bool IsValid => isValid;
    public DateTime EndTime { get => endTime; protected set => endTime.Value = value; }
    /// <summary>Its time is up. An end that is too far away was set while the clock was wrong: nobody should wait for that.</summary>
    public bool IsEnded => Now >= EndTime || EndTime > Now.AddDays(MostDays + 1);
    public bool IsRunning => IsValid && !IsEnded;

    // ---- what each event says

    /// <summary>Counted from 0. Events that no player meets yet give <see cref="EventGate.From"/>.</summary>
    protected abstract int FirstLevel { get; }
    /// <summary>The event never lasts longer than that.</summary>
    protected virtual int MostDays => 31;
    /// <summary>From when to when it runs, if it can begin now.</summary>
    protected abstract Period? FindPeriod();
    /// <summary>Forgets all that belongs to one run of the event. Called before it begins, and when it ends.</summary>
    protected abstract void Reset();
    /// <summary>Nothing can be won in it any more: its time is up, or all is decided.</summary>
    public virtual bool IsOver => IsEnded;
    /// <summary>As long as a prize waits, it doesn't end.</summary>
    public virtual bool CanClaimPrize => false;
    protected virtual bool HoldsOn => CanClaimPrize;
    /// <summary>The player's own time. What is played against others goes by the time that all share.</summary>
    protected virtual DateTime Now => Clock.Now;

    // ---- at each visit to the map

    protected bool IsUnlocked => ProgressManager.Instance.currentLevelIndex >= FirstLevel;

    public void TryStart()
    {
        if (IsValid || !IsUnlocked || FindPeriod() is not { } period) return;
        Begin(period);
    }

    public virtual void Begin(Period period)
    {
        Reset();
        (isValid.Value, endTime.Value) = (true, period.End);
        Log.InEditor($"{GetType().Name} runs until {period.End}.");
    }

    /// <summary>Begins at once and lasts so long, whatever the calendar says: for samples and tests.</summary>
    public void BeginNow(double days = 0, double hours = 0) => Begin(new(Now, Now.AddDays(days).AddHours(hours)));

    /// <summary>Ends it if it is over and nothing waits to be claimed. Yes, if this call did.</summary>
    public bool CheckExpire()
    {
        if (!IsValid || !IsOver || HoldsOn) return false;
        End();
        return true;
    }

    /// <summary>Whether its time is up or not. The next visit to the map may begin it anew.</summary>
    protected void End()
    {
        Reset();
        isValid.Value = false;
    }

    /// <summary>What is over goes, and the next one may begin at once.</summary>
    public void Renew()
    {
        CheckExpire();
        TryStart();
    }

    public virtual void ResetDaily() { }
    public virtual void OnMapEntered() { }

    /// <summary>Whole seconds until its end; −1 when that has passed, or while it doesn't run.</summary>
    public int GetRemainingSeconds() => IsUnlocked && IsRunning ? (int)(EndTime - Now).TotalSeconds : Over;

    protected static void Give(RewardBundle prize, ItemChangeReason reason = ItemChangeReason.activity) => PlayerDataManager.Instance.Grant(prize, reason, CoinGainSource.activity);

    /// <summary>Tells analytics what has happened, and how far the player was.</summary>
    protected static void Report(string name, JsonObject facts)
    {
        (facts["level_id"], facts["current_gold"], facts["level_type"]) = (PlayerFacts.CurrentLevelIndex, PlayerFacts.Gold, GameConfigTypeManager.Instance.GetGroupName());
        AnalyticsSdkBridge.TrackEvent(name, facts);
    }
}
