using Cubegrove.Game.Player;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Board;

/// <summary>The last step before the first move: a guide that explains a new booster, or the level itself.</summary>
partial class GamePlay
{
    readonly Saved<bool> goldLevelWasExplained = new("has_guide_gold_level");

    public void ShowLevelGuide()
    {
        isBeginning = false;
        if (mLevelInfo == null) return;
        if (IsGoldLevel || IsTimed || GamePropGuideManager.FindNewBooster() is not { } booster) LoadGuideFile();
        else if (IsCurrentLevel) ShowBoosterGuide(booster);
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

    void LoadGuideFile()
    {
        if (mLevelInfo is not { } level) return;
        if (!ShouldShowGuide(level.kind) && !RunningGame.Current.IsInsideEditor && !LevelFilePaths.IsEditorMode) return;
        Log.InEditor($"仅在编辑器上输出，关卡引导：{level.guideFileName}");
        var file = LevelFilePaths.GetFile(level.guideFileName, level.index);
        if (!File.Exists(file))
        {
            Log.InEditor($"仅在编辑器下输出，文件不存在：{level.guideFileName}");
            return;
        }
        var guide = GuideFile.Read(File.ReadAllBytes(file));
        (guide.tipX, guide.tipY) = (0, IsTimed ? -60 : 270); // the position in the file applies only to the editor
        PanelHelper.ShowPanel<GuideWindow_Simple>(window => window.Setup(guide));
    }

    /// <summary>
    /// Returns true if the guide of a level should be shown: only at the first time, and only once for all gold levels together.
    /// </summary>
    bool ShouldShowGuide(LevelKind kind)
    {
        switch (kind)
        {
            case LevelKind.time_limited_level: return true;
            case LevelKind.normal: return IsCurrentLevel;
            case LevelKind.gold_level when IsCurrentLevel && !goldLevelWasExplained: return goldLevelWasExplained.Value = true;
            default: return false;
        }
    }
}
