using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class ClearanceSamples : Samples
{
    static ClearanceManager Event => ClearanceManager.Instance;

    public ClearanceSamples()
    {
        Window<ClearanceWindow>(before: static () => Race(hoursLeft: 90, ownPlace: 17));
        Window<ClearanceWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Race(hoursLeft: 0, ownPlace: 1));
        Window<ClearanceStartWindow>(before: static () => Rivals.Begin(Event, hoursLeft: 90));
        Scene("Clearance", static _ => Rivals.ShowMap(ProgressManager.LevelCount, LevelToken.clearance, count: 1, static () =>
        {
            Race(hoursLeft: 90, ownPlace: 17);
            Event.AddTokens(1);
        }));
    }

    static void Race(int hoursLeft, int ownPlace)
    {
        Rivals.Begin(Event, hoursLeft);
        var scores = Enumerable.Range(0, 50).Select(static i => 90 - i);
        Rivals.Join(Event, scores, ownPlace, static (player, rounds) => player.RoundCompCnt = rounds);
    }
}
