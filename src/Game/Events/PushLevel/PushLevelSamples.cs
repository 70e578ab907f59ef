using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class PushLevelSamples : Samples
{
    public PushLevelSamples()
    {
        Window<PushLvTipWindow_Prize>(static window => window.SetCallbacks(static () => { }), before: static () => Win(2));
        Window<PushLvTipWindow_Prize>(variant: "None", before: static () => Win(0));
        Window<PushLvTipWindow_2>();
        Scene("Crowns", static _ => RunningGame.Current.Screen.Add(new Backdrop("scene/meadow"), new PushLvEntryPopup { Width = 560 }));
        Window<PushLevelDetailWindow>(
            static window => window.Setup(LevelDifficulty.veryHard, static () => { }, static () => { }), before: static () => Win(3));
        Window<LevelPreviewWindow>(ShowCurrent, variant: "Crowns", before: static () => Win(1, before: 0));
    }

    static void ShowCurrent(LevelPreviewWindow window) =>
        window.SetLevel(ProgressManager.Instance.levels[ProgressManager.Instance.currentLevelIndex]);

    /// <summary>Wins levels in a row.</summary>
    /// <param name="before">Number of the first wins that the player has already seen; null for all.</param>
    internal static void Win(int count, int? before = null)
    {
        EventSamples.Unlock();
        var push = PushLevelManager.Instance;
        push.ResetWinCount();
        for (var i = 0; i < count; i++)
        {
            if (i == before) push.SnapshotWinCount();
            push.AddWin();
        }
        if (before == null) push.SnapshotWinCount();
        GamePlay.mGameStatus.crownLevel = GamePlay.mGameStatus.crownLevelAtStart = count;
    }
}
