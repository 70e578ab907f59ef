using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Events;

sealed class SpaceMissionSamples : Samples
{
    static readonly (string Name, int Portrait, int Wins, int Place)[] Racers = [("Mia", 5, 2, 1), ("Leonardo", 7, 0, 3), ("Софья", 3, 3, 0), ("ゆうき", 2, 1, 2), ("Maximilian of the Old Windmill", 6, 0, 4)];

    public SpaceMissionSamples()
    {
        Window<SpaceMissionWindow>(static window => window.Show(0, target: 4, Pilots));
        Window<SpaceMissionWindow>(static window => window.Show(2, target: 5, Pilots), "Saturn");
    }

    static Ranked[] Pilots => [.. Racers.Select(static racer => new Ranked(racer.Place, new("", new VantrelData
    {
        Name = racer.Name, PortraitId = racer.Portrait, GoldPortrait = racer.Place == 2 ? VantrelData.Dt2Str(Clock.UtcNow.AddDays(1)) : "",
    }, IsMe: racer.Place == 0), racer.Wins))];
}
