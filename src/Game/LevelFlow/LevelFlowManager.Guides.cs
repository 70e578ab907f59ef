using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Opens guides: one at the start of a level, and others when the player has special pieces or a combination of them for the first time.
/// </summary>
partial class LevelFlowManager
{
    readonly Saved<bool> goldLevelWasExplained = new("has_guide_gold_level");

    /// <summary>
    /// True if a guide about special pieces can open now. The level must have started, and neither another guide nor any other window may
    /// cover it.
    /// </summary>
    bool CanGuide => !isBeginning && Display is WindowBase display && PanelHelper.IsOnTop(display);

    /// <summary>
    /// Closes open guides at the end of a level. Those about special pieces open again later, because the player could not follow them.
    /// </summary>
    static void CloseGuides()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>())
        {
            guide.Active = false;
            if (guide is TestBGuide_Prop) TestBGuideManager.Instance.SetFrontPropDone(false);
            if (guide is TestBGuide_Combine) TestBGuideManager.Instance.SetCombinationPropDone(false);
        }
    }

    // ---- guides before the first move, which explain a new booster or the level

    public void ShowLevelGuide()
    {
        isBeginning = false;
        if (GamePlay.mLevelInfo is not { } level) return;
        if (level.IsCurrent && !GamePlay.IsGoldLevel && GamePropGuideManager.FindNewBooster() is { } booster) ShowBoosterGuide(booster);
        else LoadGuideFile(level);
    }

    static void ShowBoosterGuide(PrizeKind booster)
    {
        switch (booster)
        {
            case PrizeKind.prop_hammer: PanelHelper.ShowPanel<GuideWindow_Hammer>(); break;
            case PrizeKind.prop_rocket_cross: PanelHelper.ShowPanel<GuideWindow_CrossRocket>(); break;
            case PrizeKind.prop_ferrisWheel: PanelHelper.ShowPanel<GuideWindow_FerrisWheel>(); break;
        }
    }

    void LoadGuideFile(LevelInfo level)
    {
        if (!ShouldShowGuide(level) && !RunningGame.Current.IsInsideEditor && !LevelFilePaths.IsEditorMode) return;
        Log.InEditor($"仅在编辑器上输出，关卡引导：{level.guideFileName}");
        var file = LevelFilePaths.GetFile(level.guideFileName, level.index);
        if (!File.Exists(file))
        {
            Log.InEditor($"仅在编辑器下输出，文件不存在：{level.guideFileName}");
            return;
        }
        var guide = GuideFile.Read(File.ReadAllBytes(file));
        (guide.tipX, guide.tipY) = (0, GamePlay.IsTimed ? -60 : 270); // the position in the file applies only to the editor
        PanelHelper.ShowPanel<GuideWindow_Simple>(window => window.Setup(guide));
    }

    /// <summary>
    /// True if the guide of a level should be shown: always for timed levels, and for normal levels until they are won. All gold levels
    /// share one guide. It is shown only once, so this method saves that it has been shown.
    /// </summary>
    bool ShouldShowGuide(LevelInfo level)
    {
        switch (level.kind)
        {
            case LevelKind.time_limited_level: return true;
            case LevelKind.normal: return level.IsCurrent;
            case LevelKind.gold_level when level.IsCurrent && !goldLevelWasExplained: return goldLevelWasExplained.Value = true;
            default: return false;
        }
    }

    // ---- guides about special pieces, which each player sees once

    /// <summary>Opens the guide about special pieces while the player's first one is being created.</summary>
    public void OnSpecialComing()
    {
        if (TestBGuideManager.Instance.frontPropDone || Board.AreGoalsComplete() || !CanGuide) return;
        TestBGuideManager.Instance.SetFrontPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Prop>();
    }

    /// <summary>Opens the guide about combining special pieces when two of them touch for the first time.</summary>
    public void OnSettled()
    {
        if (TestBGuideManager.Instance.combinationPropDone || Status.endWindowShown || Board.AreGoalsComplete()) return;
        if (Board.FindCombination().Count == 0 || !CanGuide) return;
        TestBGuideManager.Instance.SetCombinationPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Combine>();
    }
}
