namespace Cubegrove.Game.Services;

/// <summary>One of the counts of a <see cref="Tracker"/>.</summary>
/// <param name="events">What a count has to report, by name; most have nothing.</param>
sealed class Tally(string key, Deed deed, params Func<int, string?>[] events)
{
    readonly Saved<double> count = new(key);

    public Deed Deed => deed;
    /// <summary>Money is cut to whole dollars.</summary>
    public int Count => (int)count.Value;

    public bool IsForEver { get; init; }
    /// <summary>Analytics know the player by this count.</summary>
    public string? UserProperty { get; init; }

    /// <returns>The events that are due now.</returns>
    public IEnumerable<string> Add(double amount)
    {
        count.Value += amount;
        if (UserProperty != null) AnalyticsSdkBridge.UserSet(new() { [UserProperty] = Count });
        return events.Select(name => name(Count)).OfType<string>();
    }

    public void BeginAnew()
    {
        if (!IsForEver) count.Value = 0;
    }

    /// <summary>The highest of these numbers that a count has reached. Whoever jumps over one never reports it.</summary>
    public static Func<int, string?> Reached(int[] steps, Func<int, string> name) =>
        count => steps.LastOrDefault(step => step <= count) is > 0 and var step ? name(step) : null;

    /// <summary>Ten steps of one size.</summary>
    public static Func<int, string?> Reached(int step, Func<int, string> name) => Reached([.. Enumerable.Range(1, 10).Select(i => i * step)], name);
}

/// <summary>What is counted of a player.</summary>
enum Deed { GoldGained, GoldSpent, Paid, Video, FacebookVideo, AdmobVideo, Interstitial, AppStart }
