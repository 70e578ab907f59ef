namespace Cubegrove.Game.Backend;

/// <summary>Whatever is looked at again and again asks the servers only now and then.</summary>
sealed class QueryGate
{
    const double Seconds = 30;

    double openedAt = double.MinValue;
    string openedFor = "";

    /// <summary>Yes, if it is time to ask again. Whoever hears so asks.</summary>
    /// <param name="subject">A question about another one needn't wait.</param>
    public bool Opens(string subject = "")
    {
        if (Clock.Time <= openedAt + Seconds && subject == openedFor) return false;
        (openedAt, openedFor) = (Clock.Time, subject);
        return true;
    }
}
