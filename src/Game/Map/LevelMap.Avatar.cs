using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Avatar of the player on the map, and the buttons that scroll back to it.</summary>
partial class LevelMap
{
    public void PlaceAvatar()
    {
        mAinIcon.KillTweens();
        ShowAvatar(MapProgress.ReachedLevel);
        mAinIcon.Position = GetLevelPointPosition(MapProgress.ReachedLevel);
        mAinIcon.KeepClearOf(GetLevelPointPosition(MapProgress.ReachedLevel + 1));
    }

    /// <summary>Hides the avatar if the level doesn't exist yet, which is so after the last one.</summary>
    void ShowAvatar(int level) => mAinIcon.Alpha = ProgressManager.Instance.GetMadeLevel(level) == null ? 0 : 1;

    /// <summary>
    /// Moves the avatar to the level that was just reached. <paramref name="done"/> is called even if there is nothing to show.
    /// </summary>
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

    // ---- buttons that scroll back to the avatar

    void OnHomingButton()
    {
        PlayClick();
        GamePlay.mGameStatus.mapShownLevel = GamePlay.mGameStatus.mapTargetLevel = ProgressManager.Instance.currentLevelIndex;
        FocusLevel(animate: true);
    }

    void UpdateHomingButtons(float upper, float height)
    {
        var above = mAinIcon.Position.Y - upper;
        SetVisible(mButtonHomingUp, above > .1f * height);
        SetVisible(mButtonHomingDown, above < -1.2f * height);
    }

    /// <summary>Shows or hides a button. A button that appears grows to its full size.</summary>
    static void SetVisible(Button button, bool isNeeded)
    {
        if (button.Active == isNeeded) return;
        button.Active = isNeeded;
        if (!isNeeded) return;
        button.KillTweens();
        button.Scale = new(.2f);
        button.ScaleTo(1, .2f).Ease(Ease.OutBack);
    }
}
