namespace Cubegrove.Game.Calendar;

/// <summary>Locks events that are implemented but not released yet. Only tests and samples open the gate.</summary>
public sealed class EventGate
{
    bool isOpen;

    /// <summary>Index of the level that unlocks these events: 0 if the gate is open, otherwise one that nobody reaches.</summary>
    public static int UnlockLevel => RunningGame.Get<EventGate>().isOpen ? 0 : int.MaxValue;

    /// <summary>Returns true if the gate is closed. In that case it also tells the player at which level the event is unlocked.</summary>
    /// <param name="shownLevel">Level in the message. It is higher than the last level of the game.</param>
    public static bool TellIfLocked(int shownLevel = 99999)
    {
        if (RunningGame.Get<EventGate>().isOpen) return false;
        SimpleInfoTipWindow.Tell("UnlockAtLv55", shownLevel);
        return true;
    }

    public static void Open() => RunningGame.Get<EventGate>().isOpen = true;
}
