using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class CupRaceSamples : Samples
{
    public CupRaceSamples()
    {
        Window<CupRaceWindow>(before: static () => Race(hoursLeft: 29, ownPlace: 17));
        Window<CupRaceWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Race(hoursLeft: 0, ownPlace: 2));
        Window<CupRaceDetailWindow>(static window => window.Setup(static () => { }), before: static () => Race(hoursLeft: 5, ownPlace: 0));
        Window<CupRaceLife30Window>();
        Scene("CupRace", static level =>
        {
            GameStart.Reach(level);
            Race(hoursLeft: 29, ownPlace: 17);
            LevelRewards.Won(LevelToken.cupRace) = 5;
            GamePlay.mGameStatus.mapShownLevel--;
            RunningGame.Current.Screen.Add(new MapScene());
        });
    }

    /// <summary>One that runs, whatever day it is.</summary>
    static void Race(int hoursLeft, int ownPlace)
    {
        var race = CupRaceManager.Instance;
        if (ProgressManager.Instance.currentLevelIndex < 30) ProgressManager.Instance.UpdateLevelStars(30, 3);
        race.Begin(new(Clock.UtcNow.AddDays(-1), Clock.UtcNow.AddHours(hoursLeft)));
        race.AddTokens(5);
        LevelMapLoaded.Instance?.FinishChainStay();          // else its windows open by themselves
        Rivals.Join(race, Enumerable.Range(0, 50).Select(static i => 240 - i * 4), ownPlace, static (player, cups) => player.CupCount = cups);
    }
}
