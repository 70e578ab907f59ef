namespace Cubegrove.Game.Backend;

/// <summary>Limits how often a request is sent that is triggered again and again.</summary>
sealed class RequestThrottle
{
    const double SecondsBetweenRequests = 30;

    double openedAt = double.MinValue;
    string openedFor = "";

    /// <summary>Returns true if the request may be sent now. The caller must then send it.</summary>
    /// <param name="subject">Subject of the request. A request about another subject may be sent at once.</param>
    public bool Opens(string subject = "")
    {
        if (Clock.Time <= openedAt + SecondsBetweenRequests && subject == openedFor) return false;
        (openedAt, openedFor) = (Clock.Time, subject);
        return true;
    }
}
