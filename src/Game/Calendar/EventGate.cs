namespace Cubegrove.Game.Calendar;

/// <summary>Keeps events closed that are ready, but not yet for players. Tests and samples open it.</summary>
public sealed class EventGate
{
    bool isOpen;

    /// <summary>The first level of such an event: this one when the gate is open, before that a level that nobody reaches.</summary>
    public static int From(int level) => RunningGame.Get<EventGate>().isOpen ? level : int.MaxValue;

    /// <summary>Yes, while the gate is closed. Whoever has tapped the event is told at which level it opens, which nobody reaches.</summary>
    public static bool Refuses(int level = 99999)
    {
        if (RunningGame.Get<EventGate>().isOpen) return false;
        SimpleInfoTipWindow.Tell("UnlockAtLv55", level);
        return true;
    }

    public static void Open() => RunningGame.Get<EventGate>().isOpen = true;
}
