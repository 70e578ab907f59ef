namespace Cubegrove.Game.Backend;

/// <summary>Limits a request to one every thirty seconds, no matter how often its page or window is opened.</summary>
sealed class RequestThrottle
{
    const double SecondsBetweenRequests = 30;

    double lastTime = double.MinValue;
    string lastSubject = "";

    /// <summary>Returns true if the request can be sent now. The caller must then send it, because the next thirty seconds begin.</summary>
    /// <param name="subject">What the request is about. A request about something else can be sent at once.</param>
    public bool TryAcquire(string subject = "")
    {
        if (Clock.Time <= lastTime + SecondsBetweenRequests && subject == lastSubject) return false;
        (lastTime, lastSubject) = (Clock.Time, subject);
        return true;
    }
}
