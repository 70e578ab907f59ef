namespace Cubegrove.Game.Events;

sealed class CupRaceSamples : Samples
{
    public CupRaceSamples()
    {
        Window<CupRaceWindow>(before: static () => Race(hoursLeft: 29, ownPlace: 17));
        Window<CupRaceWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Race(hoursLeft: 0, ownPlace: 2));
        Window<CupRaceDetailWindow>(static window => window.Setup(static () => { }), before: static () => Race(hoursLeft: 5, ownPlace: 0));
        Window<CupRaceLife30Window>();
        Scene("CupRace", static level => Rivals.ShowMap(
            level, LevelToken.cupRace, count: 5, static () => Race(hoursLeft: 29, ownPlace: 17)));
    }

    static void Race(int hoursLeft, int ownPlace)
    {
        var race = CupRaceManager.Instance;
        Rivals.Begin(race, hoursLeft);
        race.AddTokens(5);
        var scores = Enumerable.Range(0, 50).Select(static i => 240 - i * 4);
        Rivals.Join(race, scores, ownPlace, static (player, cups) => player.CupCount = cups);
    }
}
