using System.Text.Json.Nodes;
namespace Cubegrove.Server.Tests;

/// <summary>What one player does, another one sees.</summary>
public sealed class TwoGamesTests : IDisposable
{
    const int SkyRace = 1, Global = 1;

    readonly Town town = new();
    readonly Client anna, ben;

    public TwoGamesTests() => (anna, ben) = (town.Arrive().LogIn("Anna"), town.Arrive().LogIn("Ben"));

    public void Dispose() => town.Dispose();

    static string Field(string record, string name) => $"{JsonNode.Parse(record)![name]}";

    [Fact]
    public void A_ranking_shows_the_best_player_first()
    {
        anna.Save("""  "CurLevel":5000, "TeamName":"<b>\"Ännä\"</b>"  """);

        var first = ben.Ask(sdk => sdk.QueryTopInfo(ben.Id, Global))!.Value!.players[Global][0];

        Assert.Equal(("Anna", "5000", "<b>\"Ännä\"</b>"), (Field(first.topData, "Name"), Field(first.topData, "CurLevel"), Field(first.topData, "TeamName")));
        Assert.DoesNotContain(anna.Id, $"{first}");          // it would be enough to play as Anna
    }

    [Fact]
    public void Players_race_in_one_group_against_rivals_whose_scores_grow()
    {
        var start = town.Now.ToUnixTimeMilliseconds();
        var end = start + 3_600_000;
        var race = anna.Ask(sdk => sdk.GroupJoin(anna.Id, start, end, """{"Name":"Anna"}""", SkyRace, 0))!.Value!.groupId;
        Assert.Equal(race, ben.Ask(sdk => sdk.GroupJoin(ben.Id, start, end, """{"Name":"Ben"}""", SkyRace, 0))!.Value!.groupId);
        anna.Ask(sdk => sdk.GroupSaveData(anna.Id, race, """{"SkyRaceCnt":7}""", SkyRace));
        Assert.Equal(["7", "0", "0", "0", ""], Scores());

        town.Now += TimeSpan.FromMinutes(40);

        Assert.Equal(["10", "8", "7", "6", ""], Scores());

        IEnumerable<string> Scores() =>
            from member in ben.Ask(sdk => sdk.GroupQuery(race, SkyRace))!.Value!.memberInfoDict.Values
            let score = Field(member, "SkyRaceCnt")
            orderby score.Length descending, score descending
            select score;
    }

    [Fact]
    public void Team_mates_chat_and_give_lives()
    {
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!;
        Assert.Equal(2, ben.Ask(sdk => sdk.TeamJoin(ben.Id, team.id))!.Value!.memberDictionary.Count);
        anna.Ask(sdk => sdk.TeamChat(anna.Id, "Hello, Ben"));
        anna.Ask(sdk => sdk.TeamApplyHelps(anna.Id));

        var board = ben.Ask(sdk => sdk.TeamQueryMsg(ben.Id))!.Value!.teamMsgList;
        Assert.Equal([4, 5, 1, 1], board.Select(message => message.category));
        Assert.Equal(("Anna", "Hello, Ben"), (board[1].senderNickname, Field(board[1].content, "chatContent")));

        Assert.True(ben.Ask(sdk => sdk.TeamGivingLife(ben.Id, board[0].id))!.IsDone);
        Assert.False(ben.Ask(sdk => sdk.TeamGivingLife(ben.Id, board[0].id))!.IsDone);
        var life = Assert.Single(anna.Ask(sdk => sdk.EmailQuery(anna.Id))!.Value!);
        Assert.Equal("Ben", Field(life.content, "nickname"));
        for (var times = 0; times < 2; times++) Assert.True(anna.Ask(sdk => sdk.EmailComplete(anna.Id, life.id))!.IsDone);
        Assert.Empty(anna.Ask(sdk => sdk.EmailQuery(anna.Id))!.Value!);
    }

    [Fact]
    public void Who_is_removed_is_in_no_team()
    {
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!;
        var members = ben.Ask(sdk => sdk.TeamJoin(ben.Id, team.id))!.Value!.memberDictionary;

        Assert.Equal(Codes.Refused, ben.Ask(sdk => sdk.TeamKickMember(ben.Id, team.leaderId))!.Code);
        Assert.True(anna.Ask(sdk => sdk.TeamKickMember(anna.Id, members.Keys.Single(md5 => md5 != team.leaderId)))!.IsDone);

        Assert.Equal(Codes.InNoTeam, ben.Ask(sdk => sdk.TeamQueryMsg(ben.Id))!.Code);
    }
}
