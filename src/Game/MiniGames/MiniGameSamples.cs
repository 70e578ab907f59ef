using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.MiniGames;

sealed class MiniGameSamples : Samples
{
    public MiniGameSamples()
    {
        Window<SmallGamePreviewWindow>(before: SelectFirstGame);
        Window<SmallGameUnlockTipWindow>(before: SelectFirstGame);
        Window<SmallGameWinWindow>(before: static () =>
        {
            SelectFirstGame();
            SmallGameManager.Instance.CompleteCurrent();
        });
        Window<SmallGameFailWindow>(before: SelectFirstGame);
        Window<TimeLimitedLevelGamingWindow>(before: static () => GamePlay.mLevelInfo = TimeLimitedLevelManager.Instance.GetLevel(0));
        Scene("AgainstTheClock", static number =>
        {
            GameStart.SetUpPlayer(50);
            SelectFirstGame();
            GamePlay.mLevelInfo = TimeLimitedLevelManager.Instance.GetLevel(number - 1);
            Gallery.Scenes["level_GamePlay"](0);
        });

        Window<SmallGameWindow>();
        Scene("LockedTip", static _ =>
        {
            var tip = new SmallGameLockedTip();
            RunningGame.Current.Screen.Add(new Backdrop("scene/meadow"), tip);
            tip.Show();
        });
        Scene("Stories", static number =>
        {
            SmallGameManager.Instance.Current = new(number - 1, 0, 0) { Scene = SceneId.level_SmallGame };
            GameStart.BeginIn(SceneId.level_SmallGame);
        });
    }

    /// <summary>Unlocks the small games and selects the first one.</summary>
    static void SelectFirstGame()
    {
        EventSamples.Unlock();
        SmallGameManager.Instance.UnlockByLevel();
        SmallGameManager.Instance.Current = SmallGameManager.Entries[0];
    }
}
