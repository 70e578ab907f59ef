namespace Cubegrove.Game.Roles;

/// <summary>Depends on the calendar, and is brought up to date at every visit to the map. <see cref="Map.MapUpkeep"/> says in which order, and which of these are called.</summary>
public interface IKeptUp
{
    /// <summary>Ends it if its time is over and nothing waits to be claimed. Yes, if this call did.</summary>
    bool CheckExpire() => false;
    /// <summary>Begins it if it is open now.</summary>
    void TryStart() { }
    /// <summary>Begins to count anew what may be done so often a day, if a new day has begun.</summary>
    void ResetDaily() { }
    /// <summary>Whatever else it does at every visit.</summary>
    void OnMapEntered() { }
}
