using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Server.Tests;

/// <summary>What two games do together, each as its player would.</summary>
public sealed class TeamTests : InTown
{
    readonly Client anna, ben;

    public TeamTests()
    {
        (anna, ben) = (town.Arrive(), town.Arrive());
        foreach (var client in (Client[])[anna, ben])
        {
            using var entry = client.Game.Running.Enter();
            client.VisitMap(() => VantrelHelper.Instance.HasLogin);
        }
    }

    static PlayerInventory Player => PlayerDataManager.Instance.inventory;

    /// <summary>Nobody else comes: it is closed to the people of the town.</summary>
    void Found()
    {
        Assert.True(anna.Do(static (servers, answer) => servers.CreateTeam("3", "Two", "", status: 1, minLevel: 4000, answer)));
        Assert.True(ben.Do((servers, answer) => servers.JoinTeam(TeamOf(anna), answer)));
    }

    static string TeamOf(Client client)
    {
        using var entry = client.Game.Running.Enter();
        return VantrelHelper.Instance.TeamId;
    }

    [Fact]
    public void A_team_costs_coins_when_it_is_there_wherever_the_player_is_then()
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
        anna.Play(static () => VantrelHelper.Instance.TeamId != "");

        Assert.Equal((30, true, 1), (Player.gold, TeamDataManager.Instance.HasJoined, anna.Asked.Count("v1/createTeam".Equals)));
    }

    [Fact]
    public void A_life_travels()
    {
        Found();
        using (ben.Game.Running.Enter()) Player.gold.Value = 10;
        using (anna.Game.Running.Enter()) Player.live.Value = 4;
        Assert.True(anna.Do(static (servers, answer) => servers.RequestTeamHelp(answer)));
        Assert.True(ben.Do(static (servers, answer) => servers.QueryTeamMsg(answer)));
        using (ben.Game.Running.Enter())
        {
            var request = VantrelHelper.Instance.GetTeamMsgList()[0];
            Assert.Equal((TeamMsgType.Help, 0, 5), (request.MsgType, request.HelpCur.Count, request.HelpMax));
            Assert.True(ben.Do((servers, answer) => servers.GiveTeamHelp(request.Id, answer)));
            VantrelHelper.Instance.GiveTeamHelp(request.Id);
            Assert.Equal(12, Player.gold);
        }

        using var entry = anna.Game.Running.Enter();
        anna.VisitMap(static () => PlayerDataManager.WaitingGifts == 1);
        Assert.True(anna.Do(static (servers, answer) => servers.CompleteEmail(TeamLivesMailManager.Instance.GetRequests[0].Id, answer)));
        Assert.Equal((5, 0), (Player.live, PlayerDataManager.WaitingGifts));
        Look();
        Assert.Equal((5, 0), (Player.live, PlayerDataManager.WaitingGifts));
    }

    void Look()
    {
        var seen = false;
        VantrelHelper.Instance.MailsChanged += () => seen = true;
        VantrelHelper.Instance.QueryEmail();
        anna.Play(() => seen);
    }

    /// <summary>Whether the servers have heard of the claim or not: it is one life in the end.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_claim_without_an_answer_pays_once(bool wasHeard)
    {
        Found();
        using (anna.Game.Running.Enter()) Player.live.Value = 3;
        anna.Do(static (servers, answer) => servers.RequestTeamHelp(answer));
        ben.Do(static (servers, answer) => servers.QueryTeamMsg(answer));
        using (ben.Game.Running.Enter()) ben.Do((servers, answer) => servers.GiveTeamHelp(servers.GetTeamMsgList()[0].Id, answer));
        using var entry = anna.Game.Running.Enter();
        Look();

        if (wasHeard) anna.LosesAnswers = true; else anna.IsCutOff = true;
        Assert.False(Claim());
        Assert.Equal((3, 0), (Player.live, PlayerDataManager.WaitingGifts));
        (anna.LosesAnswers, anna.IsCutOff) = (false, false);

        Look();
        Assert.Equal(wasHeard ? (4, 0) : (3, 1), (Player.live, PlayerDataManager.WaitingGifts));
        if (!wasHeard) Assert.True(Claim());
        Look();
        Assert.Equal((4, 0), (Player.live, PlayerDataManager.WaitingGifts));

        bool Claim() => anna.Do(static (servers, answer) => servers.CompleteEmail(TeamLivesMailManager.Instance.GetRequests[0].Id, answer));
    }

    [Fact]
    public void An_old_answer_does_not_bring_a_life_back()
    {
        Found();
        anna.Do(static (servers, answer) => servers.RequestTeamHelp(answer));
        ben.Do(static (servers, answer) => servers.QueryTeamMsg(answer));
        using (ben.Game.Running.Enter()) ben.Do((servers, answer) => servers.GiveTeamHelp(servers.GetTeamMsgList()[0].Id, answer));
        using var entry = anna.Game.Running.Enter();
        Look();
        Player.live.Value = 3;
        var (looks, life) = (0, TeamLivesMailManager.Instance.GetRequests[0].Id);
        VantrelHelper.Instance.MailsChanged += () => looks++;

        var comes = anna.AskAndWait(VantrelHelper.Instance.QueryEmail);
        Assert.True(anna.Do((servers, answer) => servers.CompleteEmail(life, answer)));
        looks = 0;
        comes();
        anna.Play(() => looks > 0);

        Assert.Equal((4, 0), (Player.live, PlayerDataManager.WaitingGifts));
    }

    [Fact]
    public void Lines_written_in_haste_stand_there_in_their_order_whatever_answer_comes()
    {
        Found();
        using var entry = anna.Game.Running.Enter();
        var (answers, wrong) = (0, new List<string>());
        anna.HoldsAnswers = true;
        foreach (var line in (string[])["1", "2", "3"]) VantrelHelper.Instance.TeamChat(line, _ => answers++);
        VantrelHelper.Instance.QueryTeamMsg(_ => answers++);
        VantrelHelper.Instance.MessagesChanged += () =>
        {
            var lines = string.Concat(VantrelHelper.Instance.GetTeamMsgList().Select(static line => line.Content));
            if (lines != "321") wrong.Add(lines);
        };
        anna.HoldsAnswers = false;

        anna.Play(() => answers == 4);
        Assert.Empty(wrong);
    }

    [Fact]
    public void Who_is_removed_hears_it_with_the_next_question()
    {
        Found();
        using var entry = ben.Game.Running.Enter();
        var (changes, own) = (0, VantrelHelper.Instance.UserIdMD5);
        VantrelHelper.Instance.TeamChanged += () => changes++;
        Assert.True(anna.Do((servers, answer) => servers.KickTeamMember(own, answer)));

        Assert.False(ben.Do(static (servers, answer) => servers.QueryTeamMsg(answer)));

        Assert.Equal(("", false, 0, 1), (VantrelHelper.Instance.TeamId, TeamDataManager.Instance.HasJoined, ben.Game.Running.Store.Get("_KeyHasJoinedTeam_TeamDataManager", 7), changes));
    }

    [Fact]
    public void Joining_the_own_team_again_changes_nothing_and_a_full_one_stays_closed()
    {
        Found();
        var team = TeamOf(anna);
        Assert.True(ben.Do((servers, answer) => servers.JoinTeam(team, answer)));
        Assert.False(ben.Do(static (servers, answer) => servers.JoinTeam("Tall Oaks", answer)));

        using var entry = ben.Game.Running.Enter();
        Assert.Equal((team, "Two"), (VantrelHelper.Instance.TeamId, VantrelHelper.Instance.TeamName));
    }

    /// <summary>What is won meanwhile waits for the next time, and nothing is counted twice.</summary>
    [Fact]
    public void Points_for_the_team_travel_once()
    {
        town.Now = new(2023, 9, 7, 12, 0, 0, TimeSpan.Zero);         // the day before the battle
        Found();
        town.Now = town.Now.AddDays(2);
        using var entry = anna.Game.Running.Enter();
        var (servers, shields) = (VantrelHelper.Instance, TeamBattleManager.Instance);
        shields.Begin(new(Clock.UtcNow.AddDays(-1), Clock.UtcNow.AddDays(1)));
        shields.AddTokens(10);
        anna.HoldsAnswers = true;
        for (var times = 0; times < 2; times++) servers.SendScore(shields);
        shields.AddTokens(2);
        anna.HoldsAnswers = false;
        anna.Play(() => shields.Pending == 2);
        anna.LosesAnswers = true;
        var answered = anna.Answered;
        servers.SendScore(shields);
        anna.Play(() => anna.Answered > answered);
        anna.Game.Step(30);
        anna.LosesAnswers = false;
        shields.AddTokens(3);
        anna.Play(() =>
        {
            servers.SendScore(shields);
            return shields.Pending == 0;
        });

        Assert.True(anna.Do(static (servers, answer) => servers.RefreshTeamBattle(answer)));

        var battle = servers.GetBattleInfo()!;
        Assert.Equal(15, battle.TeamMemberList.Single(member => member.userIdMd5 == servers.UserIdMD5).userData.BattleCnt);
        Assert.Equal(15, battle.GlobalTeamList.Single(team => team.teamId == servers.TeamId).contribution);
        servers.TeamBattleId = "";
        Assert.Null(servers.GetBattleInfo());
    }
}
