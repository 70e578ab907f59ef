using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Map;

/// <summary>
/// Middle page of the home screen. Has the play button and the entries of events and offers; the map is visible behind it.
/// </summary>
public sealed partial class MainGroup_Home : MainGroup_SubUI
{
    /// <summary>Zero-based index of the level from which the page shows the chest for the next gold level.</summary>
    const int FirstChestLevel = 8;

    public static MainGroup_Home? Instance => RunningGame.Find<MainGroup_Home>();

    static int CurrentLevel => ProgressManager.Instance.currentLevelIndex;

    protected override void OnCreated()
    {
        (mAc_Open, mAc_Close) = (OnTabOpened, OnTabClosed);
        mButtonPlay.Clicked += OnPlayButton;
        mButtonConfig.Clicked += OnConfigButton;
        mButtonLevelChest.OnTap(() => PanelHelper.ShowPanel<GoldLevelEntryWindow>(window => window.Open(null, PlayNextLevel)));
    }

    public static void OnConfigButton()
    {
        PlayClick();
        AdjustEventTable.TrackMoment("settings_tapped");
        PanelHelper.ShowPanel<SettingWindow>();
    }

    void OnTabOpened()
    {
        PlayerDataManager.Instance.mAc_Refresh += RefreshLevelLabels;
        RefreshLevelLabels();
        UpdatePlayButton();
        Every(1, RefreshEntries);
    }

    /// <summary>Shows the entries of all current events and offers. Called every second, and when events have begun or ended.</summary>
    public void RefreshEntries()
    {
        foreach (var entry in entries) entry.Refresh();
        UpdatePlayButton();
    }

    void OnTabClosed() => PlayerDataManager.Instance.mAc_Refresh -= RefreshLevelLabels;

    // ---- play button and chest

    /// <summary>Updates the play button and the chest. A win is included only after the map has shown the progress.</summary>
    void RefreshLevelLabels()
    {
        RefreshPlayLabel(MapProgress.ReachedLevel);
        ShowGoldChest(MapProgress.ReachedLevel, seconds: 0);
    }

    void RefreshPlayLabel(int index)
    {
        var level = ProgressManager.Instance.GetMadeLevel(index);
        if (level is { kind: not LevelKind.gold_level }) mButtonPlay.Caption.Localise("Level", level.displayName);
        else mButtonPlay.Caption.Localise(level == null ? "ComingSoon" : "GoldLevelTitle");
        SetDifficultyLook(level is { kind: not LevelKind.gold_level } ? level.difficulty : LevelDifficulty.normal);
    }

    void SetDifficultyLook(LevelDifficulty difficulty)
    {
        mButtonPlay.Paint = difficulty switch { LevelDifficulty.hard => Violet, LevelDifficulty.veryHard => Red, _ => Green };
        mHard.Show(difficulty);
    }

    /// <summary>Shows how near the player is to the next gold level, which has a chest with prizes.</summary>
    void ShowGoldChest(int index, float seconds)
    {
        var schedule = GoldLevelSchedule.Instance;
        mProgressLevelChest.Show(schedule.GetProgress(index), schedule.GetGoldLevelInterval(), seconds);
        mChest.Image = index < schedule.GetNextGoldLevel() ? "ui/chest-wood" : "ui/chest-gold";
    }

    /// <summary>
    /// Shows the play button and the chest. During the clearance event, for players who have won all levels, shows its button instead.
    /// </summary>
    void UpdatePlayButton()
    {
        (mButtonPlay.Active, mClearance.Active) = (!PlayLevel.IsClearance, PlayLevel.IsClearance);
        mButtonLevelChest.Active = CurrentLevel >= FirstChestLevel && !PlayLevel.IsClearance;
    }

    /// <summary>Updates the play button and the chest with an animation. Called when the map has shown the progress after a win.</summary>
    public void OnProgressShown()
    {
        if (ProgressManager.Instance.GetMadeLevel(CurrentLevel) != null) mButtonPlay.AnimateProgress(ShowNext); else ShowNext();

        void ShowNext()
        {
            RefreshPlayLabel(CurrentLevel);
            AnimateGoldChest();
        }
    }

    public void AnimateGoldChest() => ShowGoldChest(CurrentLevel, seconds: .2f);

    // ---- starting the level

    /// <summary>Opens the next level. Does nothing at the end of a drag that began on the button.</summary>
    void OnPlayButton()
    {
        if (MainGroupWindow.Instance is { dragAxis: not DragAxis.none })
        {
            Log.InEditor("正在拖动，不能点击，中断");
            return;
        }
        PlayClick();
        PlayNextLevel();
    }

    public void PlayNextLevel() => PlayLevel.Open();

    public Vector2 GetPlayButtonScreenPos() => mButtonPlay.OnStage;
}
