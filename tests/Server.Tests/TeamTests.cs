using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Server.Tests;

/// <summary>Team features used by two running games on one server.</summary>
public sealed class TeamTests : ServerTestBase
{
    readonly Client anna, ben;

    public TeamTests()
    {
        (anna, ben) = (host.AddClient(), host.AddClient());
        foreach (var client in (Client[])[anna, ben])
        {
            using var entry = client.Game.Running.Enter();
            client.VisitMap(() => VantrelHelper.Instance.HasLogin);
        }
    }

    static PlayerInventory Player => PlayerDataManager.Instance.inventory;

    /// <summary>Creates a team that both players join. Its minimum level keeps simulated players out.</summary>
    void CreateAndJoinTeam()
    {
        Assert.True(anna.SendRequest(static (servers, answer) => servers.CreateTeam("3", "Two", "", status: 1, minLevel: 4000, answer)));
        Assert.True(ben.SendRequest((servers, answer) => servers.JoinTeam(TeamOf(anna), answer)));
    }

    static string TeamOf(Client client)
    {
        using var entry = client.Game.Running.Enter();
        return VantrelHelper.Instance.TeamId;
    }

    [Fact]
    public void A_team_is_paid_for_when_the_server_confirms_it_in_any_scene()
    {
        using var entry = anna.Game.Running.Enter();
        Player.gold.Value = 80;
        anna.HoldsAnswers = true;
        for (var taps = 0; taps < 2; taps++) VantrelHelper.Instance.CreateTeam("3", "Two", "", 1, 0);
        anna.Game.Step(10);
        Assert.Equal((80, ""), (Player.gold, VantrelHelper.Instance.TeamId));

        anna.Game.Screen.Clear();
        Gallery.Scenes["Board"](1);
        anna.HoldsAnswers = false;
        anna.RunUntil(static () => VantrelHelper.Instance.TeamId != "");

        Assert.Equal((30, true, 1), (Player.gold, TeamDataManager.Instance.HasJoined, anna.RequestPaths.Count("v1/createTeam".Equals)));
    }

    [Fact]
    public void A_requested_life_is_given_by_a_team_member_and_claimed_once()
    {
        CreateAndJoinTeam();
        using (ben.Game.Running.Enter()) Player.gold.Value = 10;
        using (anna.Game.Running.Enter()) Player.live.Value = 4;
        Assert.True(anna.SendRequest(static (servers, answer) => servers.RequestTeamHelp(answer)));
        Assert.True(ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer)));
        using (ben.Game.Running.Enter())
        {
            var request = VantrelHelper.Instance.GetTeamMsgList()[0];
            Assert.Equal((TeamMsgType.Help, 0, 5), (request.MsgType, request.HelpCur.Count, request.HelpMax));
            Assert.True(ben.SendRequest((servers, answer) => servers.GiveTeamHelp(request.Id, answer)));
            VantrelHelper.Instance.GiveTeamHelp(request.Id);
            Assert.Equal(12, Player.gold);
        }

        using var entry = anna.Game.Running.Enter();
        anna.VisitMap(static () => PlayerDataManager.WaitingGifts == 1);
        Assert.True(anna.SendRequest(static (servers, answer) =>
            servers.CompleteEmail(TeamLivesMailManager.Instance.GetRequests[0].Id, answer)));
        Assert.Equal((5, 0), (Player.live, PlayerDataManager.WaitingGifts));
        QueryMails();
        Assert.Equal((5, 0), (Player.live, PlayerDataManager.WaitingGifts));
    }

    void GiveLifeToAnna()
    {
        anna.SendRequest(static (servers, answer) => servers.RequestTeamHelp(answer));
        ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer));
        using (ben.Game.Running.Enter()) ben.SendRequest((servers, answer) => servers.GiveTeamHelp(servers.GetTeamMsgList()[0].Id, answer));
    }

    void QueryMails()
    {
        var seen = false;
        VantrelHelper.Instance.MailsChanged += () => seen = true;
        VantrelHelper.Instance.QueryEmail();
        anna.RunUntil(() => seen);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_claim_without_an_answer_gives_one_life(bool hasReachedServer)
    {
        CreateAndJoinTeam();
        using (anna.Game.Running.Enter()) Player.live.Value = 3;
        GiveLifeToAnna();
        using var entry = anna.Game.Running.Enter();
        QueryMails();

        if (hasReachedServer) anna.LosesAnswers = true; else anna.IsOffline = true;
        Assert.False(Claim());
        Assert.Equal((3, 0), (Player.live, PlayerDataManager.WaitingGifts));
        (anna.LosesAnswers, anna.IsOffline) = (false, false);

        QueryMails();
        Assert.Equal(hasReachedServer ? (4, 0) : (3, 1), (Player.live, PlayerDataManager.WaitingGifts));
        if (!hasReachedServer) Assert.True(Claim());
        QueryMails();
        Assert.Equal((4, 0), (Player.live, PlayerDataManager.WaitingGifts));

        bool Claim() =>
            anna.SendRequest(static (servers, answer) => servers.CompleteEmail(TeamLivesMailManager.Instance.GetRequests[0].Id, answer));
    }

    [Fact]
    public void A_life_can_be_claimed_on_only_one_device_of_a_player()
    {
        CreateAndJoinTeam();
        GiveLifeToAnna();
        Client[] devices = [anna, host.AddClient()];
        devices[1].Game.Running.Store.Set("Vantrel_UserId", anna.Game.Running.Store.Get("Vantrel_UserId", ""));
        foreach (var device in devices)
        {
            using var entry = device.Game.Running.Enter();
            Player.live.Value = 3;
            device.VisitMap(static () => PlayerDataManager.WaitingGifts == 1);
        }

        foreach (var device in devices)
        {
            using var entry = device.Game.Running.Enter();
            device.SendRequest(static (servers, answer) => servers.CompleteEmail(TeamLivesMailManager.Instance.GetRequests[0].Id, answer));
            device.VisitMap(static () => PlayerDataManager.WaitingGifts == 0);
            Assert.Equal(device == anna ? 4 : 3, Player.live);
        }
    }

    [Fact]
    public void A_late_answer_does_not_bring_a_claimed_life_back()
    {
        CreateAndJoinTeam();
        GiveLifeToAnna();
        using var entry = anna.Game.Running.Enter();
        QueryMails();
        Player.live.Value = 3;
        var (updates, lifeId) = (0, TeamLivesMailManager.Instance.GetRequests[0].Id);
        VantrelHelper.Instance.MailsChanged += () => updates++;

        var releaseAnswer = anna.SendAndHoldAnswer("v2/queryUserEmail", VantrelHelper.Instance.QueryEmail);
        Assert.True(anna.SendRequest((servers, answer) => servers.CompleteEmail(lifeId, answer)));
        updates = 0;
        releaseAnswer();
        anna.RunUntil(() => updates > 0);

        Assert.Equal((4, 0), (Player.live, PlayerDataManager.WaitingGifts));
    }

    [Fact]
    public void A_late_answer_does_not_let_a_player_give_a_life_twice()
    {
        CreateAndJoinTeam();
        anna.SendRequest(static (servers, answer) => servers.RequestTeamHelp(answer));
        ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer));
        using var entry = ben.Game.Running.Enter();
        Player.gold.Value = 10;
        var (request, hasArrived) = (VantrelHelper.Instance.GetTeamMsgList()[0].Id, false);

        var releaseAnswer = ben.SendAndHoldAnswer("v1/queryTeamMsg", () => VantrelHelper.Instance.QueryTeamMsg(_ => hasArrived = true));
        Assert.True(ben.SendRequest((servers, answer) => servers.GiveTeamHelp(request, answer)));
        releaseAnswer();
        ben.RunUntil(() => hasArrived);
        VantrelHelper.Instance.GiveTeamHelp(request);

        Assert.Equal(12, Player.gold);
    }

    [Fact]
    public void A_life_that_was_not_given_can_be_given_again_but_is_rewarded_once()
    {
        CreateAndJoinTeam();
        anna.SendRequest(static (servers, answer) => servers.RequestTeamHelp(answer));
        ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer));
        using var entry = ben.Game.Running.Enter();
        Player.gold.Value = 10;
        var request = VantrelHelper.Instance.GetTeamMsgList()[0].Id;

        ben.IsOffline = true;
        Assert.False(ben.SendRequest((servers, answer) => servers.GiveTeamHelp(request, answer)));
        ben.IsOffline = false;
        ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer));
        Assert.True(ben.SendRequest((servers, answer) => servers.GiveTeamHelp(request, answer)));

        Assert.Equal(12, Player.gold);
    }

    [Fact]
    public void Quickly_written_messages_keep_their_order()
    {
        CreateAndJoinTeam();
        using var entry = anna.Game.Running.Enter();
        var (answers, wrong) = (0, new List<string>());
        anna.HoldsAnswers = true;
        foreach (var line in (string[])["1", "2", "3"]) VantrelHelper.Instance.TeamChat(line, _ => answers++);
        VantrelHelper.Instance.QueryTeamMsg(_ => answers++);
        VantrelHelper.Instance.MessagesChanged += () =>
        {
            var lines = string.Concat(VantrelHelper.Instance.GetTeamMsgList().Select(static line => line.Content));
            if (lines != "321") wrong.Add(lines);            // newest first
        };
        anna.HoldsAnswers = false;

        anna.RunUntil(() => answers == 4);
        Assert.Empty(wrong);
    }

    [Fact]
    public void A_removed_member_learns_it_from_the_next_request()
    {
        CreateAndJoinTeam();
        using var entry = ben.Game.Running.Enter();
        var (changes, benId) = (0, VantrelHelper.Instance.UserIdMD5);
        VantrelHelper.Instance.TeamChanged += () => changes++;
        Assert.True(anna.SendRequest((servers, answer) => servers.KickTeamMember(benId, answer)));

        Assert.False(ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer)));

        Assert.Equal(("", false), (VantrelHelper.Instance.TeamId, TeamDataManager.Instance.HasJoined));
        Assert.Equal((0, 1), (ben.Game.Running.Store.Get("_KeyHasJoinedTeam_TeamDataManager", 7), changes));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_joined_a_team_without_an_answer_is_in_it_at_the_next_visit_to_the_map(bool hasOldTeam)
    {
        if (hasOldTeam) ben.SendRequest(static (servers, answer) => servers.CreateTeam("3", "Three", "", status: 1, minLevel: 0, answer));
        Assert.True(anna.SendRequest(static (servers, answer) => servers.CreateTeam("3", "Two", "", status: 1, minLevel: 4000, answer)));
        var team = TeamOf(anna);
        using var entry = ben.Game.Running.Enter();
        ben.LosesAnswers = true;
        Assert.False(ben.SendRequest((servers, answer) => servers.JoinTeam(team, answer)));
        ben.LosesAnswers = false;

        ben.VisitMap(() => VantrelHelper.Instance.TeamId == team);
    }

    [Fact]
    public void A_late_answer_does_not_bring_back_a_team_that_the_player_has_left()
    {
        CreateAndJoinTeam();
        using var entry = ben.Game.Running.Enter();
        var (team, hasArrived) = (VantrelHelper.Instance.TeamId, false);
        var releaseAnswer = ben.SendAndHoldAnswer(
            "v2/queryTeamInfo",
            () => VantrelHelper.Instance.QueryTeamInfo(team, _ => hasArrived = true));
        Assert.True(ben.SendRequest(static (servers, answer) => servers.LeaveTeam(answer)));

        releaseAnswer();
        ben.RunUntil(() => hasArrived);

        Assert.Equal("", VantrelHelper.Instance.TeamId);
    }

    [Fact]
    public void Joining_the_same_team_again_changes_nothing_and_joining_a_full_one_fails()
    {
        CreateAndJoinTeam();
        var team = TeamOf(anna);
        Assert.True(ben.SendRequest((servers, answer) => servers.JoinTeam(team, answer)));
        Assert.False(ben.SendRequest(static (servers, answer) => servers.JoinTeam("Tall Oaks", answer)));      // full from the start

        using var entry = ben.Game.Running.Enter();
        Assert.Equal((team, "Two"), (VantrelHelper.Instance.TeamId, VantrelHelper.Instance.TeamName));
    }

    /// <summary>The window doesn't ask for new standings more often than every 30 seconds, unless it has none.</summary>
    [Fact]
    public void Standings_that_have_not_arrived_are_requested_again_when_their_window_opens_again()
    {
        CreateAndJoinTeam();
        using var entry = anna.Game.Running.Enter();
        TeamBattleManager.Instance.Begin(new(Clock.UtcNow.AddDays(-1), Clock.UtcNow.AddDays(1)));
        anna.IsOffline = true;
        PanelHelper.ShowPanel<TeamBattleWindow>();
        anna.RunUntil(static () => PanelHelper.GetPanel<SimpleInfoTipWindow>() is { Shown: true });
        PanelHelper.HidePanel<TeamBattleWindow>();
        anna.IsOffline = false;

        PanelHelper.ShowPanel<TeamBattleWindow>();
        anna.RunUntil(static () => TeamBattleManager.Instance.TeamRanking.Count > 0);
    }

    /// <summary>The next battle begins while a slow server is still sending the standings of the last one.</summary>
    [Fact]
    public void A_late_answer_does_not_bring_back_an_earlier_battle()
    {
        CreateAndJoinTeam();
        using var entry = anna.Game.Running.Enter();
        var servers = VantrelHelper.Instance;
        Assert.True(anna.SendRequest(static (servers, answer) => servers.RefreshTeamBattle(answer)));
        Assert.NotEqual("", servers.TeamBattleId);
        var hasArrived = false;
        var releaseAnswer = anna.SendAndHoldAnswer(
            "v1/queryHistoryTeamBattleInfo",
            () => servers.RefreshTeamBattle(_ => hasArrived = true));

        servers.TeamBattleId = "";
        releaseAnswer();
        anna.RunUntil(() => hasArrived);

        Assert.Equal("", servers.TeamBattleId);
    }

    /// <summary>Points won while a request is running are sent with the next one.</summary>
    [Fact]
    public void Team_points_count_once_even_if_an_answer_is_lost()
    {
        host.Now = new(2023, 9, 7, 12, 0, 0, TimeSpan.Zero);         // the day before the battle
        CreateAndJoinTeam();
        host.Now = host.Now.AddDays(2);
        using var entry = anna.Game.Running.Enter();
        var (servers, battleManager) = (VantrelHelper.Instance, TeamBattleManager.Instance);
        battleManager.Begin(new(Clock.UtcNow.AddDays(-1), Clock.UtcNow.AddDays(1)));
        battleManager.AddTokens(10);
        anna.HoldsAnswers = true;
        for (var times = 0; times < 2; times++) servers.SendScore(battleManager);
        battleManager.AddTokens(2);
        anna.HoldsAnswers = false;
        anna.RunUntil(() => battleManager.Pending == 2);
        anna.LosesAnswers = true;
        servers.SendScore(battleManager);
        anna.WaitForAnswers();
        anna.LosesAnswers = false;
        battleManager.AddTokens(3);
        anna.RunUntil(() =>
        {
            servers.SendScore(battleManager);
            return battleManager.Pending == 0;
        });

        Assert.True(anna.SendRequest(static (servers, answer) => servers.RefreshTeamBattle(answer)));

        var battle = servers.GetBattleInfo()!;
        Assert.Equal(15, battle.TeamMemberList.Single(member => member.userIdMd5 == servers.UserIdMD5).userData.BattleCnt);
        Assert.Equal(15, battle.GlobalTeamList.Single(team => team.teamId == servers.TeamId).contribution);
        servers.TeamBattleId = "";
        Assert.Null(servers.GetBattleInfo());
    }
}
