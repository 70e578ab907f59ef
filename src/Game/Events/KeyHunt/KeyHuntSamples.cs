namespace Cubegrove.Game.Events;

sealed class KeyHuntSamples : Samples
{
    static KeyActivityManager Hunt => KeyActivityManager.Instance;

    public KeyHuntSamples()
    {
        Window<KeyActivityWindow>(before: static () => Begin(keys: 6));
        Window<KeyActivityWindow>(variant: "Prize", before: static () => Begin(keys: 10));
        Window<KeyActivityCollectWindow>();
        Scene("KeyHunt", static level => Rivals.ShowMap(Math.Max(level, 30), LevelToken.cupRace, count: 0, static () =>
        {
            EveryDaySamples.Begin(DayOfWeek.Friday, wins: 3);
            Begin(keys: 1);
        }));
    }

    /// <summary>Unlocks the event and starts it, whatever day it is.</summary>
    static void Begin(int keys)
    {
        EventSamples.Unlock();
        Hunt.BeginNow(hours: 27);
        for (var i = 0; i < keys; i++) ((ILevelWonListener)Hunt).OnLevelWon(3);
    }
}
