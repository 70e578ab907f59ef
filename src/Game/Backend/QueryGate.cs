namespace Cubegrove.Game.Backend;

/// <summary>Whatever is looked at again and again asks the servers only now and then.</summary>
sealed class QueryGate
{
    const double Seconds = 30;

    double openedAt = double.MinValue;

    /// <summary>Yes, if it is time to ask again. Whoever hears so asks.</summary>
    public bool Opens()
    {
        if (Clock.Time <= openedAt + Seconds) return false;
        openedAt = Clock.Time;
        return true;
    }
}
