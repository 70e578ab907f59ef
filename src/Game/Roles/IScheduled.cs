namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers that depend on the calendar. <see cref="Map.MapUpkeep"/> defines when and in which order they are updated, and
/// which of these methods are called.
/// </summary>
public interface IScheduled
{
    /// <summary>Ends the event if its time is up and no prize waits to be claimed. Returns true if this call ended it.</summary>
    bool CheckExpire() => false;
    /// <summary>Begins the event if it is available now.</summary>
    void TryStart() { }
    /// <summary>Resets daily limits if a new day has begun.</summary>
    void ResetDaily() { }
    /// <summary>Called at each visit to the map, for any other updates.</summary>
    void OnMapEntered() { }
}
