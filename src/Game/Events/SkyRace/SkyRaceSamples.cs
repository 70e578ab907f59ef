using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

sealed class SkyRaceSamples : Samples
{
    static readonly (string Name, int Portrait, int Wins, int Place)[] Racers = [("Mia", 0, 11, 1), ("Leonardo", 3, 6, 3), ("Софья", 1, 15, 0), ("ゆうき", 2, 9, 2), ("Anna-Lena", 4, 2, 4)];

    public SkyRaceSamples()
    {
        Window<SkyRaceWindow>(static window => window.Show(Pilots(own: 1)));
        Window<SkyRaceWindow>(static window => window.Show(Pilots(own: 2)), "Prize");
    }

    static Ranked[] Pilots(int own) => [.. Racers.Select((racer, i) => new Ranked(racer.Place, new("", new VantrelData
    {
        Name = racer.Name, PortraitId = racer.Portrait, GoldPortrait = racer.Place == 2 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "",
    }, IsMe: i == own), racer.Wins))];
}
