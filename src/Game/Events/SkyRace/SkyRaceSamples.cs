namespace Cubegrove.Game.Events;

sealed class SkyRaceSamples : Samples
{
    public SkyRaceSamples()
    {
        Window<SkyRaceWindow>(before: static () => Race(11, 6, 13, 9, 2));
        Window<SkyRaceWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Race(11, 15, 15, 9, 2));
        Window<SkyRaceDetailWindow>(before: static () => Rivals.Begin(SkyRaceManager.Instance, hoursLeft: 40));
        Window<SkyRacePlayWindow>(static window => window.Setup(static () => { }), before: static () => Race());
        Scene("SkyRace", static level => Rivals.ShowMap(level, LevelToken.skyRace, count: 1, static () =>
        {
            Race(11, 12, 13, 9, 2);
            SkyRaceManager.Instance.AddTokens(13);
        }));
        Scene("SkyRaceJoinWidget", static _ =>
        {
            Race(11, 6, 15, 9, 2);
            RunningGame.Current.Screen.Add(new SkyRaceJoinWidget());
        });
    }

    /// <summary>Starts a race with the wins of each racer. The second racer is the player.</summary>
    static void Race(params int[] wins)
    {
        Rivals.Begin(SkyRaceManager.Instance, hoursLeft: 21);
        Rivals.Join(SkyRaceManager.Instance, wins, own: 1, static (player, count) => player.SkyRaceCnt = count);
    }
}
