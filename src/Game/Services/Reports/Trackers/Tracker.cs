namespace Cubegrove.Game.Services;

/// <summary>Counts for some time what a player does, and reports how far it came. All there are stand in <see cref="Trackers"/>.</summary>
/// <param name="isOver">Whether the time that began then has ended. The next one begins with whatever is counted then, not at the end itself.</param>
sealed class Tracker(string startKey, Func<DateTime, bool> isOver)
{
    readonly Saved<DateTime> start = new(startKey);

    /// <summary>For counts that go on for ever.</summary>
    public Tracker() : this("", static _ => false) { }

    public Tally[] Tallies { get; init; } = [];
    /// <summary>Some things count only now and then.</summary>
    public Func<bool> IsOpen { get; init; } = static () => true;
    /// <summary>Each event is sent once in that time. Without it, whenever a count says so.</summary>
    public SavedSet<string>? Sent { get; init; }
    public Action? Begun { get; init; }
    /// <summary>Gets the counts, in the order of the tallies.</summary>
    public Action<int[]>? Ended { get; init; }

    public void CheckTime()
    {
        if (startKey == "") return;
        if (RunningGame.Current.Store.Has(startKey))
        {
            if (!isOver(start)) return;
            Ended?.Invoke([.. Tallies.Select(static tally => tally.Count)]);
        }
        start.Value = Clock.Now;
        foreach (var tally in Tallies) tally.BeginAnew();
        Sent?.Clear();
        Begun?.Invoke();
    }

    public void Count(Deed deed, double amount)
    {
        if (!Array.Exists(Tallies, tally => tally.Deed == deed) || !IsOpen()) return;
        CheckTime();
        foreach (var tally in Tallies)
            if (tally.Deed == deed)
                foreach (var name in tally.Add(amount))
                    if (Sent?.Add(name) != false) AdjustEventTable.TrackEvent(name);
    }
}
