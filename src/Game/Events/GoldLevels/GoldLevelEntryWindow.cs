using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Start window of a gold level. If the player hasn't reached one, it shows how many levels are left until the next chest.
/// </summary>
public sealed partial class GoldLevelEntryWindow : WindowBase
{
    LevelInfo? goldLevel;
    Action? onPlay;

    /// <param name="level">Gold level that the play button starts; null if the player hasn't reached one.</param>
    /// <param name="onPlay">Called by the play button if there is no gold level. If this is null too, there is no play button.</param>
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
        mStage.Hero.Image = goldLevel != null ? "ui/coins-4" : "ui/chest-gold";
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
