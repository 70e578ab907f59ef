namespace Cubegrove.Game.Calendar;

/// <summary>Keeps finished events that aren't released yet closed for players. Tests and samples open the gate.</summary>
public sealed class EventGate
{
    bool isOpen;

    /// <summary>Returns the given first level while the gate is open, otherwise a level that nobody can reach.</summary>
    public static int From(int level) => RunningGame.Get<EventGate>().isOpen ? level : int.MaxValue;

    /// <summary>Returns true while the gate is closed, and tells the player that the event opens at a level beyond the last one.</summary>
    public static bool Refuses(int level = 99999)
    {
        if (RunningGame.Get<EventGate>().isOpen) return false;
        SimpleInfoTipWindow.Tell("UnlockAtLv55", level);
        return true;
    }

    public static void Open() => RunningGame.Get<EventGate>().isOpen = true;
}
