using Cubegrove.Game.Backend;
using Cubegrove.Game.Services;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Map;

/// <summary>Page of the home screen for teams: the player's own team, or three ways to get into one (join, search, create).</summary>
public sealed class MainGroup_Team : MainGroup_SubUI
{
    readonly Team_Locking mLocking = new();
    readonly Team_NoNet mNoNet_Object = new();
    readonly TeamMessage mHasJoin_Object = new();
    readonly Node mLooking;
    readonly Tabs mButtonGroupBG = Tabs("Join", "Search", "Create");
    readonly TeamJoin mJoin_Object = new();
    readonly TeamSearch mSearch_Object = new();
    readonly TeamCreate mCreate_Object = new();

    bool hadInternet;

    public MainGroup_Team()
    {
        Add(new Backdrop("team/landscape") { BlocksTaps = true }.In(Top));
        Fill(mLocking, mNoNet_Object, mHasJoin_Object, mLooking = Column(
            new Picture("ui/ribbon-red") { Width = 460 }.With(Label(Violet, "Team", Huge)),
            mButtonGroupBG,
            new Node { Wide = true, Tall = true }.With(mJoin_Object, mSearch_Object, mCreate_Object.In(Top))).Wide().Tall());
    }

    static TeamDataManager Team => TeamDataManager.Instance;

    public override IDraggable? Scrolled =>
        mHasJoin_Object.Shown ? mHasJoin_Object.Scrolled
        : mJoin_Object.Shown ? mJoin_Object.Scrolled
        : mSearch_Object.Shown ? mSearch_Object.Scrolled
        : null;

    protected override void OnCreated()
    {
        mButtonGroupBG.Chosen += page =>
        {
            Team.UIType = page;
            RefreshView();
        };
        mAc_Open = OnTabOpened;
        mAc_Close = () => VantrelHelper.Instance.TeamChanged -= RefreshView;
    }

    void OnTabOpened()
    {
        AnalyticsSdkBridge.TrackEvent("ui_show", new() { ["ui_type"] = "main_team_window" });
        VantrelHelper.Instance.TeamChanged += RefreshView;
        RefreshView();
        if (TeamDataManager.AreTeamsOpen) AskForName(MainTab.team, then: RefreshView);
        Every(1, () =>
        {
            if (GameUtils.HasInternet() != hadInternet) RefreshView();
        });
    }

    void RefreshView()
    {
        hadInternet = GameUtils.HasInternet();
        var isOpen = TeamDataManager.AreTeamsOpen;
        var (canPlay, page) = (isOpen && hadInternet, Team.UIType);
        (mLocking.Active, mNoNet_Object.Active) = (!isOpen, isOpen && !hadInternet);
        (mHasJoin_Object.Active, mLooking.Active) = (canPlay && Team.HasJoined, canPlay && !Team.HasJoined);
        mButtonGroupBG.Selected = page;
        (mJoin_Object.Active, mSearch_Object.Active, mCreate_Object.Active) = (page == 0, page == 1, page == 2);
    }
}
