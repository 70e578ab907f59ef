using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Server.Tests;

/// <summary>The simulated players of the server. What they do is calculated when a real player asks for it.</summary>
public sealed class SimulatedPlayerTests : ServerTestBase
{
    /// <summary>Category of the ranking of all players in the world.</summary>
    const int WorldRanking = 1;

    readonly Client anna;

    public SimulatedPlayerTests() => anna = host.AddClient().LogIn("ANNA");

    List<TeamMsg> TeamMessages => anna.Ask(sdk => sdk.TeamQueryMsg(anna.Id))!.Value!.teamMsgList;

    /// <summary>The server in the game uses the clock of the machine, which some players set forward for a while to get lives.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(30)]
    public void Simulated_team_members_send_the_requested_lives_within_hours(int daysAhead)
    {
        host.Now += TimeSpan.FromDays(daysAhead);
        anna.Ask(sdk => sdk.TeamJoin(anna.Id, anna.Ask(sdk => sdk.TeamSearch("feierabend"))!.Value!.Single().id));
        host.Now -= TimeSpan.FromDays(daysAhead);
        anna.Ask(sdk => sdk.TeamApplyHelps(anna.Id));
        Assert.Empty(anna.Ask(sdk => sdk.EmailQuery(anna.Id))!.Value!);

        host.Now += TimeSpan.FromHours(3);

        Assert.Equal(5, anna.Ask(sdk => sdk.EmailQuery(anna.Id))!.Value!.Count);
        Assert.DoesNotContain(TeamMessages, message => message.category == (int)TeamMsgType.Help && message.senderNickname == "ANNA");
        host.Now += TimeSpan.FromDays(7);
        Assert.False(anna.Ask(sdk => sdk.QueryUserTeamData(anna.Id))!.Value!.isBattleBan);
    }

    [Fact]
    public void Simulated_players_join_a_new_team_and_write_messages()
    {
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Mine", "", status: 1, minJoinLevel: 10)))!.Value!.id;

        host.Now += TimeSpan.FromHours(8);
        var members = anna.Ask(sdk => sdk.TeamQueryInfo(team))!.Value!.memberDictionary.Values
            .Select(text => JsonNode.Parse(text)!)
            .ToList();
        host.Now += TimeSpan.FromDays(2);

        Assert.InRange(members.Count, 10, 20);
        Assert.All(members.Skip(1), member => Assert.True((int)member["CurLevel"]! >= 10));
        var times = TeamMessages.Select(message => message.createTime).ToList();
        Assert.Equal(times.OrderDescending(), times);
        Assert.Contains(TeamMessages, message => message.category == (int)TeamMsgType.Chat);
    }

    [Fact]
    public void Simulated_players_do_not_repeat_each_other()
    {
        anna.Ask(sdk => sdk.TeamJoin(anna.Id, anna.Ask(sdk => sdk.TeamSearch("feierabend"))!.Value!.Single().id));
        for (var day = 0; day < 9; day++)
        {
            host.Now += TimeSpan.FromDays(1);
            _ = TeamMessages;                                // lets the team talk
        }
        var chat = TeamMessages.Where(static message => message.category == (int)TeamMsgType.Chat).Take(12).ToList();
        var lines = chat.ConvertAll(static message => string.Concat(message.content.Where(static letter => !char.IsDigit(letter))));
        Assert.Equal((12, 12), (lines.Count, lines.Distinct().Count()));
    }

    /// <summary>If all teams were equally keen each week, every battle would end like the last one.</summary>
    [Fact]
    public void Teams_have_good_and_bad_weeks()
    {
        anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Mine", "", status: 0, minJoinLevel: 0)));
        var weeks = Enumerable.Range(0, 4).Select(_ => PointsOfWeek()).ToList();

        Assert.Contains(weeks[0].Keys, team => weeks.Max(week => week[team]) > 1.2 * weeks.Min(week => week[team]));

        // without small teams, for which a single point makes a difference
        Dictionary<string, int> PointsOfWeek()
        {
            host.Now += TimeSpan.FromDays(7);
            return anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!.globalList
                .Select(text => JsonNode.Parse(text)!)
                .ToDictionary(static team => $"{team["teamId"]}", static team => Math.Max(100, (int)team["contribution"]!));
        }
    }

    /// <summary>Who wins 15 levels a day gets about 70 points.</summary>
    [Fact]
    public void A_keen_player_is_the_best_of_the_team_in_every_week()
    {
        anna.Ask(sdk => sdk.TeamJoin(anna.Id, anna.Ask(sdk => sdk.TeamSearch("feierabend"))!.Value!.Single().id));
        host.Now += TimeSpan.FromDays(1);                    // to Monday, when a battle has just ended
        for (var week = 0; week < 20; week++, host.Now += TimeSpan.FromDays(7))
            Assert.All(
                anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!.teamMemberList,
                static member => Assert.InRange((int)JsonNode.Parse(member.userData)!["BattleCnt"]!, 0, 60));
    }

    [Fact]
    public void The_ranking_of_a_country_is_filled_with_simulated_players()
    {
        var locals = anna.Ask(sdk => sdk.QueryTopInfo(anna.Id, 2))!.Value!.players[2];

        Assert.InRange(locals.Count, 20, 100);
        Assert.All(locals, row => Assert.InRange($"{JsonNode.Parse(row.topData)!["Name"]}".Length, 2, 11));
    }

    [Fact]
    public void A_player_who_has_won_all_levels_leads_the_simulated_ones_who_have_won_them_too()
    {
        host.Now += TimeSpan.FromDays(3 * 365);
        anna.Save($"\"CurLevel\":{ProgressManager.LevelCount},\"RoundCompCnt\":0");

        var players = anna.Ask(sdk => sdk.QueryTopInfo(anna.Id, WorldRanking))!.Value!.players[WorldRanking];

        Assert.Equal(ProgressManager.LevelCount, (int)JsonNode.Parse(players[^1].topData)!["CurLevel"]!);
        Assert.Equal("ANNA", $"{JsonNode.Parse(players[0].topData)!["Name"]}");
    }

    [Fact]
    public void The_ranking_is_filled_after_a_first_start_on_a_machine_that_had_lost_its_date()
    {
        using var other = new TestHost(DateTimeOffset.UnixEpoch);
        var ben = other.AddClient().LogIn("BEN");
        foreach (var now in (DateTimeOffset[])[other.Now, host.Now])
        {
            other.Now = now;
            Assert.Equal(100, ben.Ask(sdk => sdk.QueryTopInfo(ben.Id, WorldRanking))!.Value?.players[WorldRanking].Count);
        }
    }
}
