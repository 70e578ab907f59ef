using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Calendar;

/// <summary>
/// Base of everything that runs for a limited time, such as races, missions and collections. An event is available from a certain level on.
/// It begins and ends when the player enters the map or returns from a window to the home screen, at midnight, and before a level.
/// Subclasses define when the event runs, and what is reset between two runs.
/// </summary>
public abstract class EventManager(string isValidKey, string endTimeKey) : IScheduled
{
    /// <summary>Returned instead of the seconds left if the event isn't running.</summary>
    const int NotRunning = -1;

    readonly Saved<bool> isValid = new(isValidKey);
    readonly Saved<DateTime> endTime = new(endTimeKey);

    /// <summary>
    /// True from <see cref="Begin"/> until <see cref="End"/>. That can be longer than the event's time: it stays true until the player has
    /// claimed the prize or seen the result.
    /// </summary>
    public bool IsValid => isValid;
    public DateTime EndTime { get => endTime; protected set => endTime.Value = value; }
    /// <summary>
    /// True when the time is up. If the end time is further away than the event can last, the clock was wrong when the event began, and it
    /// counts as ended.
    /// </summary>
    public bool IsEnded => Now >= EndTime || EndTime > Now.AddDays(MaxDays + 1);
    public bool IsRunning => IsValid && !IsEnded;

    // ---- defined by each event

    /// <summary>
    /// Zero-based index of the first level at which the event is available. Unreleased events return <see cref="EventGate.UnlockLevel"/>.
    /// </summary>
    protected abstract int FirstLevel { get; }
    /// <summary>Longest possible duration of the event, in days.</summary>
    protected virtual int MaxDays => 31;
    /// <summary>Returns the period in which the event runs, or null if it can't begin now.</summary>
    protected abstract Period? FindPeriod();
    /// <summary>Clears everything that belongs to one run of the event. Called before the event begins and when it ends.</summary>
    protected abstract void Reset();
    /// <summary>True when nothing more can be won: the time is up, or the result is final.</summary>
    public virtual bool IsOver => IsEnded;
    /// <summary>True while the player can claim a prize. Most events don't end until he has claimed it.</summary>
    public virtual bool CanClaimPrize => false;
    /// <summary>True if <see cref="CheckExpire"/> must not end the event yet, even if it is over.</summary>
    protected virtual bool IsEndDelayed => CanClaimPrize;
    /// <summary>The player's local time. Events that begin at the same moment for all players override it with universal time.</summary>
    protected virtual DateTime Now => Clock.Now;

    // ---- beginning and ending

    protected bool IsUnlocked => ProgressManager.Instance.currentLevelIndex >= FirstLevel;

    /// <summary>Begins the event if the player has reached its first level and <see cref="FindPeriod"/> returns a period.</summary>
    public void TryStart()
    {
        if (IsValid || !IsUnlocked || FindPeriod() is not { } period) return;
        Begin(period);
    }

    public virtual void Begin(Period period)
    {
        Reset();
        if (this is ITokenReceiver { Token: var token }) GamePlay.mGameStatus.TokensWon(token) = 0;      // they belong to the last run
        (isValid.Value, endTime.Value) = (true, period.End);
        Log.InEditor($"{GetType().Name} runs until {period.End}.");
    }

    /// <summary>Begins at once with the given duration, regardless of the calendar. For samples and tests.</summary>
    public void BeginNow(double days = 0, double hours = 0) => Begin(new(Now, Now.AddDays(days).AddHours(hours)));

    /// <summary>Ends the event if it is over, unless <see cref="IsEndDelayed"/> is true. Returns true if this call ended it.</summary>
    public bool CheckExpire()
    {
        if (!IsValid || !IsOver || IsEndDelayed) return false;
        End();
        return true;
    }

    /// <summary>
    /// Ends the event, even before its time is up. It begins again as soon as <see cref="FindPeriod"/> returns a period: if that should not
    /// be the same one, return null there until <see cref="IsEnded"/> is true.
    /// </summary>
    protected void End()
    {
        Reset();
        isValid.Value = false;
    }

    /// <summary>Ends the event if it is over, and begins its next run if the calendar says so.</summary>
    public void Renew()
    {
        CheckExpire();
        TryStart();
    }

    public virtual void ResetDaily() { }
    public virtual void OnMapEntered() { }

    /// <summary>Whole seconds until the end; −1 if the event isn't running.</summary>
    public int GetRemainingSeconds() => IsUnlocked && IsRunning ? (int)(EndTime - Now).TotalSeconds : NotRunning;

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
