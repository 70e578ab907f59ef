using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Services;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Rankings;

/// <summary>The best players and teams, of the world or of the player's country, as a page of the home screen.</summary>
public sealed partial class MainGroup_Ranking : MainGroup_SubUI
{
    readonly RankingFeed feed = new();

    static RankingDataManager Rankings => RankingDataManager.Instance;

    public override IDraggable? Scrolled => mTeams_Object.Active ? mTeams_Object.Rows : mPlayers_Object.Rows;

    protected override void OnCreated()
    {
        mAc_Open = OnTabOpened;
        mAc_Close = HideViewTeamPopup;
        mButtonKinds.Chosen += OnChosen;
        mButtonScopes.Chosen += OnChosen;
        mPlayers_Object.Rows.Moved += HideViewTeamPopup;
        mTeams_Object.Rows.Moved += HideViewTeamPopup;
        Attach(feed).Changed += OnRankReceived;
    }

    void OnTabOpened()
    {
        AnalyticsSdkBridge.TrackEvent("ui_show", new() { ["ui_type"] = "main_ranking_window" });
        if (!AskForName(MainTab.ranking, then: ShowRanking)) ShowRanking();
    }

    /// <summary>Shows the saved ranking at once, and updates it when the server answers.</summary>
    void ShowRanking()
    {
        feed.Ask();
        Refresh();
        SlideIn();
    }

    void OnRankReceived()
    {
        var areFirst = mMissing.Shown;
        Refresh();
        if (areFirst) SlideIn();
    }

    void OnChosen(int _)
    {
        Rankings.View = (RankType)(2 * mButtonKinds.Selected + mButtonScopes.Selected);
        Refresh(toStart: true);
        SlideIn();
        mTopBottom_Players.HideButtons();
        mTopBottom_Teams.HideButtons();
    }

    void Refresh(bool toStart = false)
    {
        var view = Rankings.View;
        var isOfTeams = view is RankType.Team or RankType.TeamLocal;
        (mButtonKinds.Selected, mButtonScopes.Selected) = ((int)view / 2, (int)view % 2);
        var count = isOfTeams ? ShowTeams(toStart) : ShowPlayers(toStart);
        mMissing.Show(count, feed.IsAwaited(view));
        (mPlayers_Object.Active, mTeams_Object.Active) = (!isOfTeams && !mMissing.Active, isOfTeams && !mMissing.Active);
        HideViewTeamPopup();
    }

    int ShowPlayers(bool toStart)
    {
        Rankings.BuildLevelRanking(Rankings.View);
        var players = Rankings.Entries;
        mPlayers_Object.Show(players.Count, Rankings.SelfEntry?.Place, (row, place) => row.Show(players[place]), toStart);
        return players.Count;
    }

    int ShowTeams(bool toStart)
    {
        var teams = Rankings.GetTeamRanking(Rankings.View);
        mTeams_Object.Show(teams.Count, own: null, (row, place) => row.Show(place, teams[place]), toStart);
        return teams.Count;
    }

    void SlideIn()
    {
        if (mTeams_Object.Active) mTeams_Object.SlideIn(); else mPlayers_Object.SlideIn();
    }

    // ---- the pop-up that leads to a team

    internal void ShowViewTeamPopup(Node at, string teamId)
    {
        PlayClick();
        var mButton_View = Button(Green, "ViewTeam");
        mButton_View.OnTap(() =>
        {
            HideViewTeamPopup();
            if (GameUtils.HasInternet()) TeamInfoWindow.Open(teamId); else SimpleInfoTipWindow.Tell("NoInternetPop");
        });
        mToViewTeam.Show(at, mButton_View);
    }

    void HideViewTeamPopup() => mToViewTeam.Active = false;
}
