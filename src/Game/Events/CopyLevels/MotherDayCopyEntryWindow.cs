using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Start window of a level of the Mother's Day event: the stars that the player has won in it, and a choice of boosters.</summary>
public sealed class MotherDayCopyEntryWindow : WindowBase
{
    readonly Picture[] mStarList = [.. Enumerable.Range(0, 3).Select(static _ => Picture("ui/star-hollow", Large))];
    readonly BoosterSlots mPropList = new();
    readonly Button mButtonPlay = Button(Green, "Play", size: Huge);
    LevelInfo level = new();

    public MotherDayCopyEntryWindow()
    {
        Fill(
            Badge(Red, "VeryHard", "ui/flame"),
            Row(mStarList),
            Heading("SelectBoosters"),
            mPropList,
            Buttons(mButtonPlay));
        HasTitle = true;
        mRibbon.Image = "ui/ribbon-violet";
    }

    protected override void OnCreated()
    {
        mPropList.MissingTapped += kind => PanelHelper.ShowPanel<BuyPropWindow>(window => window.ShowForProp(kind, mPropList.Select));
        mButtonPlay.OnTap(OnPlay);
    }

    /// <summary>Must be called each time the window is opened.</summary>
    public void SetLevel(LevelInfo level)
    {
        this.level = level;
        mTextTitle.Localise("Level", level.displayName);
        for (var i = 0; i < mStarList.Length; i++) mStarList[i].Image = i < level.stars ? "ui/star" : "ui/star-hollow";
        mPropList.Reset();
    }

    protected override void Refresh() => mPropList.Refresh();

    void OnPlay()
    {
        if (!PlayerDataManager.Instance.HasLife)
        {
            PanelHelper.ShowPanel<BuyLiveWindow>();
            return;
        }
        StartBoosters.Set(mPropList.Chosen);
        GamePlay.mLevelInfo = level;
        IsBlocked = true;
        LevelManager.Instance.SwitchScene(SceneId.level_Main, SceneId.level_GamePlay);
    }
}
