using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class GoldLevelSamples : Samples
{
    public GoldLevelSamples()
    {
        Window<GoldLevelEntryWindow>(static window => window.Open(null, static () => { }), before: WinSomeLevels);
        Window<GoldLevelEntryWindow>(
            static window => window.Open(GoldLevelManager.Instance.GetGoldLevel(29), null), variant: "Gold", before: WinSomeLevels);
        Window<GoldLevelReplayWindow>(before: WinSomeLevels);
        Window<GoldLevelIntroWindow>();
        Window<GoldLevelVictoryWindow>(before: static () => Collect(gold: 37));
    }

    /// <summary>Wins levels, so that the windows show a player on the way to the next gold level.</summary>
    static void WinSomeLevels()
    {
        if (ProgressManager.Instance.currentLevelIndex > 0) return;
        ProgressManager.Instance.UpdateLevelStars(22, 3);
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value = 9;
    }

    static void Collect(int gold)
    {
        if (GamePlay.Instance == null) RunningGame.Current.Screen.Add(new GamePlay());
        GamePlay.mLevelInfo = GoldLevelManager.Instance.GetGoldLevel(29);
        GamePlay.Instance!.StartLevel(restart: true);
        GamePlay.Instance.mTargetList[0].collected = -gold;
        GamePlay.mGameStatus.endWindowShown = true;          // keeps the level from opening an end window itself
    }
}
