namespace Cubegrove.Game.Events;

sealed class EndlessTreasureSamples : Samples
{
    static EndlessTreasureProManager Treasure => EndlessTreasureProManager.Instance;

    public EndlessTreasureSamples()
    {
        Window<EndlessTreasureProWindow>(before: static () => Begin(taken: 0));
        Window<EndlessTreasureProWindow>(variant: "Paid", before: static () => Begin(taken: 21));
        Window<EndlessTreasureProWindow>(variant: "Last", before: static () => Begin(taken: 30));
        Scene("EndlessTreasure", static level => Rivals.ShowMap(
            Math.Max(level, 60), LevelToken.cupRace, count: 0, static () => Begin(taken: 1)));
    }

    static void Begin(int taken)
    {
        EventSamples.Unlock();
        Treasure.BeginNow(hours: 76);
        RunningGame.Current.Store.Set("zvq_KeyProgress_EndlessTreasureProManager", taken);
    }
}
