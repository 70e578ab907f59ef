using Cubegrove.Game.Editor;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Board;

/// <summary>The last link before the first move: a new booster is explained, or the level itself.</summary>
partial class GamePlay
{
    readonly Saved<bool> goldLevelWasExplained = new("has_guide_gold_level");

    /// <summary>The level index at which each booster comes, and its guide.</summary>
    static string? BoosterGuideOf(int level) => (level, GameConfigTypeManager.Instance.GetGroupName()) switch
    {
        (9, _) => "GuideWindow_Hammer",
        (12, "B") or (11, "A") => "GuideWindow_CrossRocket",
        (18, "B") or (15, "A") => "GuideWindow_FerrisWheel",
        _ => null,
    };

    /// <summary>The player tries out a new booster.</summary>
    internal static bool IsBoosterGuideOpen =>
        IsCurrentLevel && BoosterGuideOf(ProgressManager.Instance.currentLevelIndex) is { } guide
        && PanelHelper.Instance?.Find(guide) is { Active: true };

    public void ShowLevelGuide()
    {
        if (mLevelInfo == null) return;
        if (IsGoldLevel || IsTimed || BoosterGuideOf(ProgressManager.Instance.currentLevelIndex) is not { } guide) LoadGuideFile();
        else if (IsCurrentLevel) PanelHelper.ShowPanel(guide, onMissing: static () => { });
    }

    void LoadGuideFile()
    {
        if (mLevelInfo is not { } level || !ExplainsItself(level.kind) && !RunningGame.Current.IsInsideEditor && !LevelFilePaths.IsEditorMode) return;
        Log.InEditor($"仅在编辑器上输出，关卡引导：{level.guideFileName}");
        var file = LevelFilePaths.GetFile(level.guideFileName, level.index);
        if (!File.Exists(file))
        {
            Log.InEditor($"仅在编辑器下输出，文件不存在：{level.guideFileName}");
            return;
        }
        var guide = GuideFile.Read(File.ReadAllBytes(file));
        (guide.tipX, guide.tipY) = (0, IsTimed ? -60 : 270); // designers see the tip elsewhere than players
        PanelHelper.ShowPanel("GuideWindow_Simple", window => ((IShowsGuideFile)window).Setup(guide), onMissing: static () => { });
    }

    /// <summary>To those who see it for the first time; of the gold levels only one ever does.</summary>
    bool ExplainsItself(LevelKind kind)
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
