using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Shows a team and its members. Players can join or leave the team here, and its leader can manage it.</summary>
public sealed partial class TeamInfoWindow : WindowBase
{
    const int MostRows = 50;
    const float BetweenRows = .05f;

    string id = "";
    TeamInfo? team;

    static VantrelHelper Servers => VantrelHelper.Instance;

    public static void Open(string teamId) => PanelHelper.ShowPanel<TeamInfoWindow>(window => window.ShowTeam(teamId));

    protected override void OnCreated()
    {
        mTeamIcon.Attach(new Floating(far: 4));
        mButtonJoin.OnTap(OnJoin);
        mButtonLeave.OnTap(() => PanelHelper.ShowPanel<LeaveTeamWindow>(window => window.SetOnConfirm(Leave)));
        mButtonEdit.OnTap(OnEdit);
    }

    protected override void OnShown()
    {
        Servers.TeamInfoReceived += OnTeamInfoLoaded;
        Servers.TeamChanged += CloseIfLeft;
    }

    protected override void OnHidden()
    {
        Servers.TeamInfoReceived -= OnTeamInfoLoaded;
        Servers.TeamChanged -= CloseIfLeft;
    }

    /// <summary>Shows a team. The window stays empty until the server has answered.</summary>
    public void ShowTeam(string teamId)
    {
        (id, team) = (teamId, null);
        (mTopGroup.Active, mBottomGroup.Active, mLoading.Active) = (false, false, true);
        mContent.RefreshList(0);
        Servers.QueryTeamInfo(teamId, isKnown => mLoading.Active &= isKnown);
    }

    void OnTeamInfoLoaded()
    {
        if (Servers.TempTeamData is { } data && data.id == id) Show(new(data));
    }

    public void Show(TeamInfo team)
    {
        var isFirst = this.team == null;
        this.team = team;
        mLoading.Active = false;
        ShowHead(team);
        mContent.onInitializeItem = (row, place) =>
        {
            var member = team.Members[place];
            var canKick = team.PlayerIsLeader && !member.IsMe;
            row.Bind(member, team.IsLeader(member), canKick ? portrait => ShowLeaderOperation(portrait, member) : null);
        };
        mContent.RefreshList(Math.Min(team.Members.Count, MostRows));
        if (isFirst) SlideIn();
    }

    void ShowHead(TeamInfo team)
    {
        var data = team.Team;
        mTeamIcon.Show(data.logo);
        mTextTeamName.Show(data.name);
        mTextTeamDesc.Show(data.description);
        mTextMemberNum.Show($"{team.Members.Count}/{data.maxMemberCount}");
        mTextTeamScore_Num.Show(data.score);
        mTextWeeklyHelp_Num.Show(data.weekHelps);
        mTextRequiredLevel_Num.Show(data.minJoinLevel);
        mTextTeamType_Value.Localise(data.status == TeamTerms.Open ? "TeamOpen" : "TeamClose");
        var isMine = team.IsMyTeam && TeamDataManager.Instance.HasJoined;
        (mTopGroup.Active, mBottomGroup.Active) = (true, !isMine);
        (mButtonLeave.Active, mButtonEdit.Active) = (isMine, isMine && team.PlayerIsLeader);
    }

    void SlideIn()
    {
        mContent.Offset = 0;
        RunningGame.Current.Screen.Layout();                 // the rows are created by the layout
        var delay = 0f;
        GameUtils.SlideIn(mTopGroup, new(1000, 0), delay);
        foreach (var row in mContent.Children) GameUtils.SlideIn(row, new(1000, 0), delay += BetweenRows);
    }

    // ---- joining and leaving

    void OnJoin()
    {
        if (team is not { Team: var data }) return;
        if (data.status != TeamTerms.Open) SimpleInfoTipWindow.Tell("TeamIsClosed");
        else if (ProgressManager.Instance.currentLevelIndex < data.minJoinLevel) SimpleInfoTipWindow.Tell("LevelNotEnough");
        else if (TeamDataManager.Instance.HasJoined) PanelHelper.ShowPanel<ChangeTeamWindow>(window => window.Setup(data, Join));
        else Join();
    }

    void Join() => MainGroup_Loading.Await(answer => Servers.JoinTeam(id, answer), OnJoined);

    /// <summary>
    /// Called when the server has answered a request to join. Opens the page of the new team, unless the player has closed this
    /// window in the meantime.
    /// </summary>
    void OnJoined(bool isIn)
    {
        if (isIn && Shown) TeamDataManager.SwitchToTeamPage();
    }

    static void Leave() => MainGroup_Loading.Await(static answer => Servers.LeaveTeam(answer));

    /// <summary>
    /// Closes the window when the player has left the shown team or was removed from it. The standings of the team battle are closed, too,
    /// because they belong to the team.
    /// </summary>
    void CloseIfLeft()
    {
        if (team is not { IsMyTeam: true } || Servers.TeamId == id) return;
        PanelHelper.HidePanel<TeamBattleWindow>();
        Active = false;
    }

    // ---- actions of the leader

    void OnEdit()
    {
        if (team != null) PanelHelper.ShowPanel<TeamEditWindow>(window => window.Setup(team.Team));
    }

    void ShowLeaderOperation(Node portrait, Ranked member)
    {
        PlayClick();
        var mButtonKick = Button(Red, "Kick");
        mButtonKick.OnTap(() =>
        {
            mBubble.Active = false;
            mLoading.Active = true;
            Servers.KickTeamMember(member.Member.UserId, _ => mLoading.Active = false);
        });
        mBubble.Show(portrait, Text().Show(member.Player.Name), mButtonKick);
    }
}
