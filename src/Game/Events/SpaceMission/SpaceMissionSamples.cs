namespace Cubegrove.Game.Events;

sealed class SpaceMissionSamples : Samples
{
    static SpaceMissionManager Mission => SpaceMissionManager.Instance;

    public SpaceMissionSamples()
    {
        Window<SpaceMissionWindow>(before: static () => Fly(1, 2, 0, 1, 0));
        Window<SpaceMissionWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Fly(1, 3, 0, 1, 0));
        Window<SpaceMissionWindow>(variant: "Saturn", before: static () =>
        {
            FlyOn();
            FlyOn();
            Fly(3, 5, 2, 6, 0);
        });
        Window<SpaceMissionJoinWindow>(before: static () => Rivals.Begin(Mission, hoursLeft: 40));
        Window<SpaceMissionDetailWindow>(before: FlyOn);
        Scene("SpaceMission", static level => Rivals.ShowMap(level, LevelToken.spaceMission, count: 1, static () =>
        {
            Fly(1, 1, 0, 1, 0);
            Mission.AddTokens(2);
        }));
        Scene("SpaceMissionJoinWidget", static _ =>
        {
            Fly(1, 2, 0, 1, 0);
            RunningGame.Current.Screen.Add(new SpaceMissionJoinWidget());
        });
    }

    /// <summary>Starts a race with the wins of each racer. The second racer is the player.</summary>
    static void Fly(params int[] wins)
    {
        Rivals.Begin(Mission, hoursLeft: 21);
        Rivals.Join(Mission, wins, own: 1, static (player, count) => player.SpaceMissionCnt = count);
    }

    /// <summary>Wins a race, claims its prize, and starts the race of the next stage.</summary>
    static void FlyOn()
    {
        Fly(0, 7, 0);
        Mission.ClaimPrize();
        Rivals.Begin(Mission, hoursLeft: 21);
    }
}
