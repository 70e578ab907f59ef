namespace Cubegrove.Game.Backend;

/// <summary>
/// Limits a request to one every thirty seconds, no matter how often its page or window is opened. Uses the wall clock, because the game can
/// be paused for hours.
/// </summary>
/// <param name="lastTime">Time of the last request, if the map has already sent one.</param>
/// <param name="lastSubject">What that request was about.</param>
sealed class RequestThrottle(DateTime lastTime = default, string lastSubject = "")
{
    static readonly TimeSpan TimeBetweenRequests = TimeSpan.FromSeconds(30);

    /// <summary>Returns true if the request can be sent now. The caller must then send it, because the next thirty seconds begin.</summary>
    /// <param name="subject">What the request is about. A request about something else can be sent at once.</param>
    public bool TryAcquire(string subject = "")
    {
        var passed = (Clock.UtcNow - lastTime).Duration();   // negative if the player has set the clock back
        if (passed <= TimeBetweenRequests && subject == lastSubject) return false;
        (lastTime, lastSubject) = (Clock.UtcNow, subject);
        return true;
    }
}
