using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Opens the guides of a level: one before the first move, and two when the player first sees special pieces.</summary>
partial class LevelFlowManager
{
    readonly Saved<bool> goldLevelWasExplained = new("has_guide_gold_level");

    /// <summary>True if a guide is open, or may still open because the level is starting.</summary>
    bool IsGuided => isBeginning || PanelHelper.Open<GuideWindow>().Any();

    static void CloseGuides()
    {
        foreach (var guide in PanelHelper.Open<GuideWindow>()) guide.Active = false;
    }

    // ---- before the first move: a guide that explains a new booster, or the level itself

    public void ShowLevelGuide()
    {
        isBeginning = false;
        if (GamePlay.mLevelInfo is not { } level) return;
        if (GamePlay.IsGoldLevel || GamePlay.IsTimed || GamePropGuideManager.FindNewBooster() is not { } booster) LoadGuideFile(level);
        else if (level.IsCurrent) ShowBoosterGuide(booster);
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
    /// Returns true if the guide of a level should be shown: only at the first time, and only once for all gold levels together.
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

    // ---- guides that each player sees once, and never while another guide is open

    /// <summary>Explains special pieces before the first one appears.</summary>
    public void OnSpecialComing()
    {
        if (TestBGuideManager.Instance.frontPropDone || Board.AreGoalsComplete() || IsGuided) return;
        TestBGuideManager.Instance.SetFrontPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Prop>();
    }

    /// <summary>Explains combinations, if two special pieces touch.</summary>
    public void OnSettled()
    {
        if (TestBGuideManager.Instance.combinationPropDone || Board.AreGoalsComplete()) return;
        if (Board.FindCombination().Count == 0 || IsGuided) return;
        TestBGuideManager.Instance.SetCombinationPropDone(true);
        PanelHelper.ShowPanel<TestBGuide_Combine>();
    }
}
