using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The player's own picture on the map, and the buttons that lead back to it.</summary>
partial class LevelMap
{
    public void PlaceAvatar()
    {
        mAinIcon.KillTweens();
        ShowAvatar(MapProgress.ReachedLevel);
        mAinIcon.Position = GetLevelPointPosition(MapProgress.ReachedLevel);
        mAinIcon.KeepClearOf(GetLevelPointPosition(MapProgress.ReachedLevel + 1));
    }

    /// <summary>Beyond the last level there is nobody.</summary>
    void ShowAvatar(int level) => mAinIcon.Alpha = ProgressManager.Instance.GetMadeLevel(level) == null ? 0 : 1;

    /// <summary>To the level that was just reached. Whoever waits is called in any case.</summary>
    public void WalkAvatar(Action? done = null)
    {
        var status = GamePlay.mGameStatus;
        if (status.mapShownLevel >= status.mapTargetLevel)
        {
            done?.Invoke();
            return;
        }
        var target = GetLevelPointPosition(status.mapTargetLevel);
        ShowAvatar(status.mapTargetLevel);
        mAinIcon.WalkTo(target, GetLevelPointPosition(status.mapTargetLevel + 1), done);
    }

    void OnAvatarTapped()
    {
        PlayClick();
        if (PlayLevel.Find() is { } level) PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));
        else Log.Error(PlayLevel.None);
    }

    // ---- back to it

    void OnHomingButton()
    {
        PlayClick();
        GamePlay.mGameStatus.mapShownLevel = GamePlay.mGameStatus.mapTargetLevel = ProgressManager.Instance.currentLevelIndex;
        FocusLevel(animate: true);
    }

    void UpdateHomingButtons(float upper, float height)
    {
        var above = mAinIcon.Position.Y - upper;
        Offer(mButtonHomingUp, above > .1f * height);
        Offer(mButtonHomingDown, above < -1.2f * height);
    }

    /// <summary>It springs up when it appears.</summary>
    static void Offer(Button button, bool isNeeded)
    {
        if (button.Active == isNeeded) return;
        button.Active = isNeeded;
        if (!isNeeded) return;
        button.KillTweens();
        button.Scale = new(.2f);
        button.ScaleTo(1, .2f).Ease(Ease.OutBack);
    }
}
