namespace Cubegrove.Game.Services;

/// <summary>Saved counter of a <see cref="Tracker"/>.</summary>
/// <param name="events">Functions that return the event to report for a count, or null. Most counts have nothing to report.</param>
sealed class Tally(string key, Deed deed, params Func<int, string?>[] events)
{
    readonly Saved<double> count = new(key);

    public Deed Deed => deed;
    /// <summary>The count as an integer. Payments are rounded down to whole dollars.</summary>
    public int Count => (int)count.Value;

    /// <summary>True if the count goes on when the period of the tracker ends.</summary>
    public bool IsPermanent { get; init; }
    /// <summary>Name of the player's property in analytics that is set to this count, if any.</summary>
    public string? UserProperty { get; init; }

    /// <returns>The events that are due now.</returns>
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

    /// <summary>Reports the highest step that the count has reached. A step is never reported if one increase skips it.</summary>
    public static Func<int, string?> Reached(int[] steps, Func<int, string> name) =>
        count => steps.LastOrDefault(step => step <= count) is > 0 and var step ? name(step) : null;

    /// <summary>Reports the first ten multiples of the step.</summary>
    public static Func<int, string?> Reached(int step, Func<int, string> name) =>
        Reached([.. Enumerable.Range(1, 10).Select(i => i * step)], name);
}

/// <summary>Actions of the player that are counted.</summary>
enum Deed { GoldGained, GoldSpent, Paid, Video, FacebookVideo, AdmobVideo, Interstitial, AppStart }
