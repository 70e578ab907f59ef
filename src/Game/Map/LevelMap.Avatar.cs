using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The player's avatar on the map, and the buttons that scroll back to it.</summary>
partial class LevelMap
{
    public void PlaceAvatar()
    {
        mAinIcon.KillTweens();
        ShowAvatar(MapProgress.ReachedLevel);
        mAinIcon.Position = GetLevelPointPosition(MapProgress.ReachedLevel);
        mAinIcon.KeepClearOf(GetLevelPointPosition(MapProgress.ReachedLevel + 1));
    }

    /// <summary>Shows the avatar, or hides it if the level doesn't exist because the player has won all levels.</summary>
    void ShowAvatar(int level) => mAinIcon.Alpha = ProgressManager.Instance.GetMadeLevel(level) == null ? 0 : 1;

    /// <summary>
    /// Moves the avatar to the level that the player has just reached. <paramref name="done"/> is called even if the avatar stays in place.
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
        else Log.Error(PlayLevel.NoLevelError);
    }

    // ---- buttons that scroll back to the avatar

    void OnHomingButton()
    {
        PlayClick();
        GamePlay.mGameStatus.PutAvatarAt(ProgressManager.Instance.currentLevelIndex);
        FocusLevel(animate: true);
    }

    void UpdateHomingButtons(float upper, float height)
    {
        var above = mAinIcon.Position.Y - upper;
        SetVisible(mButtonHomingUp, above > .1f * height);
        SetVisible(mButtonHomingDown, above < -1.2f * height);
    }

    /// <summary>Shows or hides a button. A button that appears grows to its full size.</summary>
    static void SetVisible(Button button, bool isVisible)
    {
        if (button.Active == isVisible) return;
        button.Active = isVisible;
        if (!isVisible) return;
        button.KillTweens();
        button.Scale = new(.2f);
        button.ScaleTo(1, .2f).Ease(Ease.OutBack);
    }
}
