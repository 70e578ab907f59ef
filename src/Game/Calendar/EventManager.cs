using System.Text.Json.Nodes;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Calendar;

/// <summary>
/// Base of everything that runs for a limited time, such as races, missions and collections. Becomes available at a certain level.
/// Begins and ends when the player enters the map, or at midnight while the player is there. Subclasses define when the event is open,
/// and what is reset between two runs.
/// </summary>
public abstract class EventManager(string isValidKey, string endTimeKey) : IScheduled
{
    const int Over = -1;

    readonly Saved<bool> isValid = new(isValidKey);
    readonly Saved<DateTime> endTime = new(endTimeKey);

    /// <summary>
    /// True from the beginning until <see cref="End"/>.
    /// The time may be up already, while a prize is unclaimed or the result hasn't been shown.
    /// </summary>
    public bool IsValid => isValid;
    public DateTime EndTime { get => endTime; protected set => endTime.Value = value; }
    /// <summary>True when the time is up. An end that is too far away was saved while the clock was wrong, and counts as passed.</summary>
    public bool IsEnded => Now >= EndTime || EndTime > Now.AddDays(MostDays + 1);
    public bool IsRunning => IsValid && !IsEnded;

    // ---- defined by each event

    /// <summary>
    /// Zero-based index of the first level at which the event is available. Unreleased events return <see cref="EventGate.From"/>.
    /// </summary>
    protected abstract int FirstLevel { get; }
    /// <summary>Longest possible duration of the event, in days.</summary>
    protected virtual int MostDays => 31;
    /// <summary>Returns the period in which the event runs, or null if it can't begin now.</summary>
    protected abstract Period? FindPeriod();
    /// <summary>Clears everything that belongs to one run of the event. Called before the event begins and when it ends.</summary>
    protected abstract void Reset();
    /// <summary>True when nothing more can be won: the time is up, or the result is final.</summary>
    public virtual bool IsOver => IsEnded;
    /// <summary>True while a prize waits to be claimed. The event doesn't end before that.</summary>
    public virtual bool CanClaimPrize => false;
    /// <summary>True while the event must not end, although it may be over.</summary>
    protected virtual bool IsEndDelayed => CanClaimPrize;
    /// <summary>The player's local time. Events that are played against others use the time of the server.</summary>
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

    /// <summary>Begins at once with the given duration, regardless of the calendar. For samples and tests.</summary>
    public void BeginNow(double days = 0, double hours = 0) => Begin(new(Now, Now.AddDays(days).AddHours(hours)));

    /// <summary>Ends the event if it is over and no prize waits to be claimed. Returns true if this call ended it.</summary>
    public bool CheckExpire()
    {
        if (!IsValid || !IsOver || IsEndDelayed) return false;
        End();
        return true;
    }

    /// <summary>Ends the event, even before its time is up. The next visit to the map may begin it again.</summary>
    protected void End()
    {
        Reset();
        isValid.Value = false;
    }

    /// <summary>Ends the event if it is over, and begins the next run if one is due.</summary>
    public void Renew()
    {
        CheckExpire();
        TryStart();
    }

    public virtual void ResetDaily() { }
    public virtual void OnMapEntered() { }

    /// <summary>Whole seconds until the end; −1 when the event is over or doesn't run.</summary>
    public int GetRemainingSeconds() => IsUnlocked && IsRunning ? (int)(EndTime - Now).TotalSeconds : Over;

    protected static void Give(RewardBundle prize, ItemChangeReason reason = ItemChangeReason.activity) =>
        PlayerDataManager.Instance.Grant(prize, reason, CoinGainSource.activity);

    /// <summary>Sends an analytics event, with the player's current level, coins and level group added.</summary>
    protected static void Report(string name, JsonObject facts)
    {
        facts["level_id"] = PlayerFacts.CurrentLevelIndex;
        facts["current_gold"] = PlayerFacts.Gold;
        facts["level_type"] = GameConfigTypeManager.Instance.GetGroupName();
        AnalyticsSdkBridge.TrackEvent(name, facts);
    }
}
