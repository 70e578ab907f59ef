namespace Cubegrove.Game.Services;

/// <summary>Counts one kind of action for a <see cref="Tracker"/>, and saves the count.</summary>
/// <param name="events">Called with each new count. Each function returns the name of an event to report, or null.</param>
sealed class Tally(string key, PlayerAction action, params Func<int, string?>[] events)
{
    readonly Saved<double> count = new(key);

    public PlayerAction Action => action;
    /// <summary>The count as an integer. Payments are rounded down to whole dollars.</summary>
    public int Count => (int)count.Value;

    /// <summary>True if the count isn't reset at the end of the tracker's period.</summary>
    public bool IsPermanent { get; init; }
    /// <summary>Name of the player's property in analytics that is set to this count, if any.</summary>
    public string? UserProperty { get; init; }

    /// <summary>Increases the count, and returns the events to report.</summary>
    public IEnumerable<string> Add(double amount)
    {
        count.Value += amount;
        if (UserProperty != null) AnalyticsSdkBridge.UserSet(new() { [UserProperty] = Count });
        return events.Select(name => name(Count)).OfType<string>();
    }

    public void Reset()
    {
        if (!IsPermanent) count.Value = 0;
    }

    /// <summary>
    /// Returns a function that reports the highest of these steps that the count has reached.
    /// If the count passes several steps at once, only the highest is reported.
    /// </summary>
    public static Func<int, string?> Reached(int[] steps, Func<int, string> name) =>
        count => steps.LastOrDefault(step => step <= count) is > 0 and var step ? name(step) : null;

    /// <summary>The same with the first ten multiples of a number as steps.</summary>
    public static Func<int, string?> Reached(int step, Func<int, string> name) =>
        Reached([.. Enumerable.Range(1, 10).Select(i => i * step)], name);
}

/// <summary>Actions of the player that are counted.</summary>
enum PlayerAction { GoldGained, GoldSpent, Paid, Video, FacebookVideo, AdmobVideo, Interstitial, AppStart }
