using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Opened by the chest on the home screen: shows how many levels are left until the next chest. The window can also start a gold level, but
/// only samples use that.
/// </summary>
public sealed partial class GoldLevelEntryWindow : WindowBase
{
    LevelInfo? goldLevel;
    Action? onPlay;

    /// <param name="level">Gold level that the play button starts; null if the window is opened from the home screen.</param>
    /// <param name="onPlay">What the play button does without a gold level. If both are null, the window has no play button.</param>
    public void Open(LevelInfo? level, Action? onPlay)
    {
        (goldLevel, this.onPlay) = (level, onPlay);
        Refresh();
    }

    protected override void OnCreated()
    {
        mButtonPlay.OnTap(OnPlay);
        mButtonContinue.Clicked += OnClose;
    }

    protected override void OnShown() => Refresh();
    protected override void OnHidden() => (goldLevel, onPlay) = (null, null);

    protected override void Refresh()
    {
        var (schedule, current) = (GoldLevelSchedule.Instance, ProgressManager.Instance.currentLevelIndex);
        mButtonPlay.Active = goldLevel != null || onPlay != null;
        mButtonContinue.Active = !mButtonPlay.Active;
        mShowcase.Hero.Image = goldLevel != null ? "ui/coins-large" : "ui/chest-large";
        mProgress.Show(schedule.GetProgress(current), schedule.GetGoldLevelInterval());
        if (goldLevel != null) mTextDesc.Localise("GoldLevelGetCoin");
        else mTextDesc.Localise("GoldLevelDesc2", Math.Max(schedule.GetNextGoldLevel() - current, 0));
    }

    void OnPlay()
    {
        if (goldLevel is not { } level)
        {
            Close(onPlay);
            return;
        }
        GamePlay.mGameStatus.startBoosters.Clear();
        GamePlay.mLevelInfo = level;
        IsBlocked = true;
        LevelManager.Instance.SwitchScene(SceneId.level_Main, SceneId.level_GamePlay);
    }
}
