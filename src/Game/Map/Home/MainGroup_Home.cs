using System.Numerics;
using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Map;

/// <summary>The page over the map: the way into the next level, and everything that goes on beside the levels.</summary>
public sealed partial class MainGroup_Home : MainGroup_SubUI
{
    /// <summary>Counted from 0. Before it nobody knows of gold levels.</summary>
    const int ChestFromLevel = 8;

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

    void RefreshEntries()
    {
        foreach (var entry in entries) entry.Refresh();
        UpdatePlayButton();
    }

    void OnTabClosed() => PlayerDataManager.Instance.mAc_Refresh -= RefreshLevelLabels;

    // ---- which level comes next

    /// <summary>After a win they change only when the map has shown the way on.</summary>
    void RefreshLevelLabels()
    {
        RefreshPlayLabel(MapProgress.ReachedLevel);
        ShowGoldChest(MapProgress.ReachedLevel, seconds: 0);
        mButtonLevelChest.Active = CurrentLevel >= ChestFromLevel && !PlayLevel.IsElsewhere;
    }

    void RefreshPlayLabel(int index)
    {
        var level = ProgressManager.Instance.GetMadeLevel(index);
        if (level is { kind: not LevelKind.gold_level }) mButtonPlay.Caption.Say("Level", level.displayName);
        else mButtonPlay.Caption.Say(level == null ? "ComingSoon" : "GoldLevelTitle");
        SetDifficultyLook(level is { kind: not LevelKind.gold_level } ? level.difficulty : LevelDifficulty.normal);
    }

    void SetDifficultyLook(LevelDifficulty difficulty)
    {
        mButtonPlay.Paint = difficulty switch { LevelDifficulty.hard => Violet, LevelDifficulty.veryHard => Red, _ => Green };
        mHard.Show(difficulty);
    }

    /// <summary>How far it is to the next level with a chest.</summary>
    void ShowGoldChest(int index, float seconds)
    {
        var schedule = GoldLevelSchedule.Instance;
        mProgressLevelChest.Show(schedule.GetProgress(index), schedule.GetGoldLevelInterval(), seconds);
        mChest.Image = index < schedule.GetNextGoldLevel() ? "ui/chest-wood" : "ui/chest-gold";
    }

    /// <summary>Who has won all levels plays rounds: their button stands in the place of this one.</summary>
    public void UpdatePlayButton() => (mButtonPlay.Active, mClearance.Active) = (!PlayLevel.IsElsewhere, PlayLevel.IsElsewhere);

    /// <summary>The map has shown the new level: the button follows.</summary>
    public void OnProgressShown()
    {
        if (ProgressManager.Instance.GetMadeLevel(CurrentLevel) != null) mButtonPlay.GoOn(ShowNext); else ShowNext();

        void ShowNext()
        {
            RefreshPlayLabel(CurrentLevel);
            AnimateGoldChest();
        }
    }

    public void AnimateGoldChest() => ShowGoldChest(CurrentLevel, seconds: .2f);

    // ---- into it

    /// <summary>The end of a swipe is no tap.</summary>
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
