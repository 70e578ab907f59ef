namespace Cubegrove.Game.Calendar;

/// <summary>Counts for analytics how often the player has opened an event's windows today.</summary>
public sealed class ShowCounter(string countKey, string newDayKey)
{
    readonly Saved<int> count = new(countKey);
    readonly NewDay newDay = new(newDayKey);

    public int Count => count;
    public int Add() => ++count.Value;
    public void Clear() => count.Value = 0;

    /// <summary>Resets the count if a new day has begun.</summary>
    public void BeginDay()
    {
        if (newDay.Begins()) Clear();
    }
}
