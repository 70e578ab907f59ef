namespace Cubegrove.Game.Calendar;

/// <summary>Keeps events closed that are finished, but wait for their day. A test opens it.</summary>
public sealed class EventGate
{
    bool isOpen;

    /// <summary>The level from which they would begin.</summary>
    public static int From(int level) => RunningGame.Get<EventGate>().isOpen ? level : int.MaxValue;

    /// <summary>Yes, and whoever has knocked is told the level: a number that nobody reaches.</summary>
    public static bool Refuses(int level = 99999)
    {
        if (RunningGame.Get<EventGate>().isOpen) return false;
        SimpleInfoTipWindow.Tell("UnlockAtLv55", level);
        return true;
    }

    public static void Open() => RunningGame.Get<EventGate>().isOpen = true;
}
