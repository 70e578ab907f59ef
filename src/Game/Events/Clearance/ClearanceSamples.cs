using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class ClearanceSamples : Samples
{
    static ClearanceManager League => ClearanceManager.Instance;

    public ClearanceSamples()
    {
        Window<ClearanceWindow>(before: static () => Race(hoursLeft: 90, ownPlace: 17));
        Window<ClearanceWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Race(hoursLeft: 0, ownPlace: 1));
        Window<ClearanceStartWindow>(before: static () => Rivals.Begin(League, hoursLeft: 90));
        Scene("Clearance", static _ => Rivals.ShowMap(ProgressManager.LevelCount, LevelToken.clearance, count: 1, static () =>
        {
            Race(hoursLeft: 90, ownPlace: 17);
            League.AddTokens(1);
        }));
    }

    static void Race(int hoursLeft, int ownPlace)
    {
        Rivals.Begin(League, hoursLeft);
        var scores = Enumerable.Range(0, 50).Select(static i => 90 - i);
        Rivals.Join(League, scores, ownPlace, static (player, rounds) => player.RoundCompCnt = rounds);
    }
}
