namespace Cubegrove.Game.Calendar;

/// <summary>Locks events that are implemented but not released yet. Only tests and samples open the gate.</summary>
public sealed class EventGate
{
    bool isOpen;

    /// <summary>Returns the level that unlocks an event: the given one if the gate is open, otherwise one that nobody reaches.</summary>
    public static int UnlockLevel(int level) => RunningGame.Get<EventGate>().isOpen ? level : int.MaxValue;

    /// <summary>Returns true if the gate is closed. In that case it also tells the player that the event is still locked.</summary>
    /// <param name="level">Level named in that message. It is higher than the last level of the game.</param>
    public static bool TellIfLocked(int level = 99999)
    {
        if (RunningGame.Get<EventGate>().isOpen) return false;
        SimpleInfoTipWindow.Tell("UnlockAtLv55", level);
        return true;
    }

    public static void Open() => RunningGame.Get<EventGate>().isOpen = true;
}
