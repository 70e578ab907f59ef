using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Button of a level in the chapter list. Has the same image as the level on the map.</summary>
public sealed class MainGroup_ChapterLvElement : Node
{
    const float Across = 122;

    readonly Button mNormalBG = new("map/point-locked") { Width = Across };
    readonly Text mTextNormal = Label(Violet);
    readonly Picture mStarList = new("map/stars-0") { Width = Across, Floats = true };

    LevelInfo? level;

    public MainGroup_ChapterLvElement() => Add(mNormalBG.With(mTextNormal, mStarList));

    protected override void OnCreated() => mNormalBG.OnTap(OnTapped);

    public void SetLevel(int index)
    {
        level = ProgressManager.Instance.GetLevelInfo(index);
        mNormalBG.Active = level != null;
        if (level == null) return;
        mNormalBG.Image = LevelPoint.LookOf(level);
        mTextNormal.Show(level.displayName);
        mStarList.Active = level.stars > 0;
        mStarList.Image = $"map/stars-{Math.Min(level.stars, 3)}";
    }

    void OnTapped()
    {
        if (mNormalBG.Image == LevelPoint.Locked) SimpleInfoTipWindow.Tell("Locked");
        else PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level!));
    }
}
