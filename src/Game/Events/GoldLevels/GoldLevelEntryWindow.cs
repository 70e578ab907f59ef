using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>How far it is to the next level with a chest, or the way into a level full of gold.</summary>
public sealed partial class GoldLevelEntryWindow : WindowBase
{
    LevelInfo? goldLevel;
    Action? onPlay;

    /// <param name="level">A gold level to be played from here; else "onPlay" leads to whatever comes next.</param>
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
        if (goldLevel != null) mTextDesc.Say("GoldLevelGetCoin"); else mTextDesc.Say("GoldLevelDesc2", Math.Max(schedule.GetNextGoldLevel() - current, 0));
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
