namespace Cubegrove.Game.Services;

/// <summary>
/// Counts actions of the player during a period, such as a day, and reports the counts. <see cref="Trackers"/> lists all trackers.
/// </summary>
/// <param name="isOver">
/// Returns whether the period that began at the given time has ended. The next period begins when this is noticed, not at the exact end.
/// </param>
sealed class Tracker(string startKey, Func<DateTime, bool> isOver)
{
    readonly Saved<DateTime> start = new(startKey);

    /// <summary>Creates a tracker whose period never ends.</summary>
    public Tracker() : this("", static _ => false) { }

    public Tally[] Tallies { get; init; } = [];
    /// <summary>Returns whether actions are counted at the moment.</summary>
    public Func<bool> IsOpen { get; init; } = static () => true;
    /// <summary>Events already sent in this period, to send each of them once. If null, events can be sent repeatedly.</summary>
    public SavedSet<string>? Sent { get; init; }
    /// <summary>Called when a period begins.</summary>
    public Action? Begun { get; init; }
    /// <summary>Called at the end of a period with the counts, in the order of <see cref="Tallies"/>.</summary>
    public Action<int[]>? Ended { get; init; }

    /// <summary>Begins a new period if the last one has ended.</summary>
    public void CheckTime()
    {
        if (startKey == "") return;
        if (RunningGame.Current.Store.Has(startKey))
        {
            if (!isOver(start)) return;
            Ended?.Invoke([.. Tallies.Select(static tally => tally.Count)]);
        }
        start.Value = Clock.Now;
        foreach (var tally in Tallies) tally.Reset();
        Sent?.Clear();
        Begun?.Invoke();
    }

    public void Count(PlayerAction action, double amount)
    {
        if (!Array.Exists(Tallies, tally => tally.Action == action) || !IsOpen()) return;
        CheckTime();
        foreach (var tally in Tallies)
            if (tally.Action == action)
                foreach (var name in tally.Add(amount))
                    if (Sent?.Add(name) != false) AdjustEventTable.TrackEvent(name);
    }
}
