namespace Cubegrove.Game.Calendar;

/// <summary>Counts how many times an event's windows were shown today, for analytics.</summary>
public sealed class ShowCounter(string countKey, string newDayKey)
{
    readonly Saved<int> count = new(countKey);
    readonly NewDay newDay = new(newDayKey);

    public int Count => count;
    public int Add() => ++count.Value;
    public void Clear() => count.Value = 0;

    /// <summary>Resets the count on a new day. Called at each visit to the map.</summary>
    public void BeginDay()
    {
        if (newDay.Begins()) Clear();
    }
}
