using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class CubePartySamples : Samples
{
    static CubePartyManager Party => CubePartyManager.Instance;

    public CubePartySamples()
    {
        Window<CubePartyWindow>(before: static () => Begin(collected: 1320));
        Window<CubePartyWindow>(variant: "Done", before: static () => Begin(collected: 1_000_000));
        Window<CubePartyDetailWindow>(before: static () => Begin(collected: 0));
        Window<CubePartyGetPrizeWidget>(static panel => panel.ShowLevelGain(), before: static () => Begin(collected: 20, lastLevel: 60));
        Window<CubePartyGetPrizeWidget>(static panel => panel.ShowLevelGain(), variant: "Double", before: static () =>
        {
            Begin(collected: 20, lastLevel: 60);
            DoublePrizeManager.Instance.AddMinutes(15);
        });
        Window<PrizeGetWidget>(
            static widget => widget.Show(Goods.Of(coins: 50).ToItems(), Goods.Of(coins: 100).ToItems(), isDoubled: true, onClose: null),
            before: static () => Begin(collected: 20));
        Scene("CubeParty", static level => Rivals.ShowMap(
            Math.Max(level, 60), LevelToken.cupRace, count: 0, static () => Begin(collected: 20, lastLevel: 60)));
        Scene("CubePartyLevel", static level =>
        {
            GameStart.SetUpPlayer(Math.Max(level, 60));
            Begin(collected: 20);
            RunningGame.Current.Screen.Add(new LevelScene());
        });
    }

    /// <summary>Starts a party, whatever day it is.</summary>
    /// <param name="collected">Cubes that have been added to the stages.</param>
    /// <param name="lastLevel">Cubes of the last level, which the map still has to add.</param>
    static void Begin(int collected, int lastLevel = 0)
    {
        EventSamples.Unlock();
        Party.BeginNow(hours: 76);
        Collect(collected);
        Party.ApplyTempNum();
        while (Party.CanClaimPrize) Party.ClaimStagePrize();
        Collect(lastLevel);
    }

    static void Collect(int cubes)
    {
        GamePlay.mLevelInfo = ProgressManager.Instance.levels.First(static level =>
            level.index >= ProgressManager.Instance.currentLevelIndex && level.difficulty == LevelDifficulty.normal);
        if (Party.CurrentStage is { } stage) Party.CollectFromBoard(stage.Kind, cubes);
    }
}
