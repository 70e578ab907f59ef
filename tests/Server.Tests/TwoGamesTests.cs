using System.Text.Json.Nodes;
using Cubegrove.Game.App;
using Cubegrove.Game.App.Look;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Roles;
namespace Cubegrove.Server.Tests;

/// <summary>Actions of one player and their effects for another.</summary>
public sealed class TwoGamesTests : ServerTestBase
{
    /// <summary>Categories of races on the server.</summary>
    const int CupRace = 0, SkyRace = 1, SpaceMission = 2;
    /// <summary>Category of the ranking of all players in the world.</summary>
    const int WorldRanking = 1;

    readonly Client anna, ben;
    readonly long start;

    public TwoGamesTests() =>
        (anna, ben, start) = (host.AddClient().LogIn("Anna"), host.AddClient().LogIn("Ben"), host.Now.ToUnixTimeMilliseconds());

    static string Field(string record, string name) => $"{JsonNode.Parse(record)![name]}";

    [Fact]
    public void A_ranking_shows_the_best_player_first()
    {
        anna.Save("""  "CurLevel":2000000000, "TeamName":"<b>\"Ännä\"</b>"  """);

        var first = ben.Ask(sdk => sdk.QueryTopInfo(ben.Id, WorldRanking))!.Value!.players[WorldRanking][0];

        Assert.Equal(
            ("Anna", $"{ProgressManager.LevelCount}", "<b>\"Ännä\"</b>"),
            (Field(first.topData, "Name"), Field(first.topData, "CurLevel"), Field(first.topData, "TeamName")));
        Assert.DoesNotContain(anna.Id, $"{first}");          // the id would allow others to log in as Anna
    }

    [Fact]
    public void Who_changes_to_another_account_is_ranked_once()
    {
        // simulated players can have the same names, but not these ids
        anna.Save("\"CurLevel\":3000,\"FbId\":\"Anna\"");
        ben.Save("\"CurLevel\":3000,\"FbId\":\"Ben\"");
        Assert.Equal(["Anna", "Ben"], FindLeaders());
        ben.Ask(sdk => sdk.UserUidBind(ben.Id, "facebook", "code of Ben"));
        anna.Ask(sdk => sdk.UserUidBind(anna.Id, "facebook", "code of Ben"));
        Assert.Equal(["Ben"], FindLeaders());
        anna.LogIn("Anna");
        Assert.Equal(["Anna", "Ben"], FindLeaders());

        IEnumerable<string> FindLeaders()
        {
            host.Now += TimeSpan.FromSeconds(10);
            var players = ben.Ask(sdk => sdk.QueryTopInfo(ben.Id, WorldRanking))!.Value!.players[WorldRanking];
            return players.Select(static player => Field(player.topData, "FbId")).Where(static id => id is "Anna" or "Ben").Order();
        }
    }

    /// <summary>Otherwise the player would race against the old account, and it would lead the team for ever.</summary>
    [Theory]
    [InlineData("no team", "Ben")]
    [InlineData("the same team", "Ben")]
    [InlineData("another team", "Cora")]
    public void The_new_account_of_a_player_takes_over_the_places_of_the_old_one(string teamOfNewAccount, string leader)
    {
        var race = Join(anna, SkyRace, days: 3);
        anna.Ask(sdk => sdk.GroupSaveData(anna.Id, race.groupId, """{"SkyRaceCnt":9}""", SkyRace));
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!;
        var cora = host.AddClient().LogIn("Cora");
        cora.Ask(sdk => sdk.TeamJoin(cora.Id, team.id));
        host.Now += TimeSpan.FromMinutes(1);
        if (teamOfNewAccount == "the same team") ben.Ask(sdk => sdk.TeamJoin(ben.Id, team.id));
        if (teamOfNewAccount == "another team") ben.Ask(sdk => sdk.TeamCreate(ben.Id, new("3", "Three", "", status: 1, minJoinLevel: 0)));
        ben.Ask(sdk => sdk.UserUidBind(ben.Id, "facebook", "code of Ben"));

        var account = anna.Ask(sdk => sdk.UserUidBind(anna.Id, "facebook", "code of Ben"))!.Value!;

        Assert.Equal((ben.Id, teamOfNewAccount != "another team"), (account.userId, account.data.Contains("\"Two\"")));
        var racers = Join(ben, SkyRace, days: 3).memberInfoDict.Values.Where(static racer => Field(racer, "FbId") == "real");
        Assert.Equal(["9"], racers.Select(static racer => Field(racer, "SkyRaceCnt")));
        team = cora.Ask(sdk => sdk.TeamQueryInfo(team.id))!.Value!;
        Assert.Equal(leader, Field(team.memberDictionary[team.leaderId], "Name"));
        Assert.DoesNotContain(team.memberDictionary.Values, static member => Field(member, "Name") == "Anna");
    }

    GroupInfo Join(Client player, int category, int days) =>
        player.Ask(sdk => sdk.GroupJoin(player.Id, start, start + days * 24L * 3_600_000, """{"FbId":"real","PortraitId":3}""", category, 0))!.Value!;

    [Fact]
    public void Players_share_a_race_group_and_a_keen_player_still_has_a_few_rivals_ahead()
    {
        var race = Join(anna, CupRace, days: 2).groupId;
        Assert.Equal(race, Join(ben, CupRace, days: 2).groupId);
        Assert.Equal(50, Scores().Count);

        host.Now += TimeSpan.FromDays(2);
        anna.Ask(sdk => sdk.GroupSaveData(anna.Id, race, """{"CupCount":37}""", CupRace));
        Assert.InRange(Scores().Count(static cups => cups > 37), 2, 4);

        List<int> Scores() =>
        [
            .. from member in ben.Ask(sdk => sdk.GroupQuery(race, CupRace))!.Value!.memberInfoDict.Values
               select JsonNode.Parse(member)!["CupCount"]?.GetValue<int>() ?? 0,
        ];
    }

    [Fact]
    public void A_portrait_that_is_changed_during_a_race_is_shown_in_it()
    {
        var race = Join(anna, CupRace, days: 2).groupId;
        anna.Save("\"PortraitId\":7");

        var racers = ben.Ask(sdk => sdk.GroupQuery(race, CupRace))!.Value!.memberInfoDict.Values;
        var racer = racers.Single(static racer => Field(racer, "FbId") == "real");
        Assert.Equal(("7", "Anna"), (Field(racer, "PortraitId"), Field(racer, "Name")));
    }

    [Theory]
    [InlineData(CupRace, "CupCount", 9)]
    [InlineData(SpaceMission, "SpaceMissionCnt", 1)]         // a lost level takes the rocket back
    public void A_second_device_on_which_the_player_has_won_less_does_not_lower_the_score(int category, string field, int score)
    {
        var race = Join(anna, category, days: 2).groupId;
        anna.Ask(sdk => sdk.GroupSaveData(anna.Id, race, $$"""{"{{field}}":9}""", category));
        anna.Ask(sdk => sdk.GroupSaveData(anna.Id, race, $$"""{"{{field}}":1}""", category));

        var racers = ben.Ask(sdk => sdk.GroupQuery(race, category))!.Value!.memberInfoDict.Values;
        Assert.Equal($"{score}", Field(racers.Single(static racer => Field(racer, "FbId") == "real"), field));
    }

    /// <summary>If the rivals started with the event, a player who joins late would find that some have finished already.</summary>
    [Fact]
    public void In_a_race_to_the_finish_all_rivals_start_with_the_player()
    {
        var race = Join(anna, SkyRace, days: 3).groupId;
        Assert.Equal(race, Join(ben, SkyRace, days: 3).groupId);

        host.Now += TimeSpan.FromHours(24);
        Assert.Equal((0, 15), LowestAndHighestScore(ben.Ask(sdk => sdk.GroupQuery(race, SkyRace))!.Value!));
        var second = Join(ben, SkyRace, days: 3);            // a player who has lost may start again
        Assert.Equal((0, 0), LowestAndHighestScore(second));
        Assert.Equal(second.groupId, Join(anna, SkyRace, days: 3).groupId);
        anna.Ask(sdk => sdk.GroupSaveData(anna.Id, second.groupId, """{"SkyRaceCnt":15}""", SkyRace));

        var next = Join(anna, SkyRace, days: 3);
        Assert.NotEqual(second.groupId, next.groupId);
        Assert.Equal((0, 0), LowestAndHighestScore(next));

        host.Now += TimeSpan.FromDays(3);
        Assert.Equal(Codes.Refused, ben.Ask(sdk => sdk.GroupJoin(ben.Id, start, start + 3 * 24L * 3_600_000, "{}", SkyRace, 0))!.Code);

        static (int Lowest, int Highest) LowestAndHighestScore(GroupInfo group)
        {
            var scores = group.memberInfoDict.Values
                .Select(static member => JsonNode.Parse(member)!["SkyRaceCnt"]?.GetValue<int>() ?? 0)
                .ToArray();
            return (scores.Min(), scores.Max());
        }
    }

    /// <summary>The test starts on a Sunday, when the sky race runs.</summary>
    [Fact]
    public void A_sky_race_leads_from_the_invitation_to_the_prize_and_the_next_race()
    {
        using var entry = anna.Game.Running.Enter();
        var race = SkyRaceManager.Instance;
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        VisitMap();
        anna.RunUntil(() => race.IsValid && VantrelHelper.Instance.HasLogin);
        Enter();
        Tap(Open<SkyRaceDetailWindow>());
        Open<SkyRaceWindow>();
        Assert.False(PanelHelper.GetPanel<SkyRaceDetailWindow>()!.Shown);
        Assert.Equal((5, 0), (race.Ranking.Count, race.Ranking.Single(static racer => racer.IsMe).Score));

        race.AddTokens(15);
        VisitMap();
        anna.RunUntil(() => race.CanClaimPrize);
        Enter();
        var raceWindow = Open<SkyRaceWindow>();
        anna.RunUntil(() => Buttons(raceWindow).Any());
        Tap(raceWindow);
        Open<MultiItemGetWindow>().OnEscape();
        Tap(Open<SkyRaceDetailWindow>());
        Open<SkyRaceWindow>();
        Assert.All(race.Ranking, static racer => Assert.Equal(0, racer.Score));

        void VisitMap()
        {
            anna.Game.Screen.Clear();
            Gallery.Scenes["level_Main"](1);
            anna.Game.Step();
            LevelMapLoaded.Instance!.FinishChainStay();      // otherwise other windows open by themselves
        }

        void Enter() => ((IHomeEntrySource)race).OnTapped();

        T Open<T>() where T : WindowBase
        {
            anna.RunUntil(static () => PanelHelper.GetPanel<T>() is { Shown: true });
            anna.Game.Step(30);
            return PanelHelper.GetPanel<T>()!;
        }

        void Tap(WindowBase window) => anna.Game.Tap(Buttons(window).Single());

        static IEnumerable<TextButton> Buttons(WindowBase window) => window.All<TextButton>().Where(static button => button.Shown);
    }

    [Fact]
    public void Team_members_can_chat_and_give_lives()
    {
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!;
        Assert.Equal(2, ben.Ask(sdk => sdk.TeamJoin(ben.Id, team.id))!.Value!.memberDictionary.Count);
        anna.Ask(sdk => sdk.TeamChat(anna.Id, "Hello, Ben"));
        anna.Ask(sdk => sdk.TeamApplyHelps(anna.Id));

        var messages = ben.Ask(sdk => sdk.TeamQueryMsg(ben.Id))!.Value!.teamMsgList;
        Assert.Equal(
            [TeamMsgType.Help, TeamMsgType.Chat, TeamMsgType.Join, TeamMsgType.Join],
            messages.Select(message => (TeamMsgType)message.category));
        Assert.Equal(("Anna", "Hello, Ben"), (messages[1].senderNickname, Field(messages[1].content, "chatContent")));

        Assert.False(anna.Ask(sdk => sdk.TeamGivingLife(anna.Id, messages[0].id))!.IsDone);        // her own request
        Assert.True(ben.Ask(sdk => sdk.TeamGivingLife(ben.Id, messages[0].id))!.IsDone);
        Assert.False(ben.Ask(sdk => sdk.TeamGivingLife(ben.Id, messages[0].id))!.IsDone);
        var life = Assert.Single(anna.Ask(sdk => sdk.EmailQuery(anna.Id))!.Value!);
        Assert.Equal("Ben", Field(life.content, "nickname"));
        Assert.Equal(1, anna.Ask(sdk => sdk.TeamQueryInfo(team.id))!.Value!.weekHelps);
        Assert.True(anna.Ask(sdk => sdk.EmailComplete(anna.Id, life.id))!.IsDone);
        Assert.Empty(anna.Ask(sdk => sdk.EmailQuery(anna.Id))!.Value!);
    }

    [Fact]
    public void A_leader_who_changes_to_another_team_leaves_the_old_one_to_the_next_member()
    {
        var (team, other) = (Create(anna), Create(host.AddClient().LogIn("Cora")));
        ben.Ask(sdk => sdk.TeamJoin(ben.Id, team.id));
        anna.Ask(sdk => sdk.TeamJoin(anna.Id, other.id));

        team = ben.Ask(sdk => sdk.TeamQueryInfo(team.id))!.Value!;
        Assert.Equal("Ben", Field(team.memberDictionary[team.leaderId], "Name"));

        static Team Create(Client player) =>
            player.Ask(sdk => sdk.TeamCreate(player.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!;
    }

    [Fact]
    public void Only_the_leader_can_change_the_team_and_remove_members()
    {
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!;
        var members = ben.Ask(sdk => sdk.TeamJoin(ben.Id, team.id))!.Value!.memberDictionary;

        Assert.Equal(Codes.Refused, ben.Ask(sdk => sdk.TeamEdit(ben.Id, new("4", "", status: 0, minJoinLevel: 0)))!.Code);
        Assert.Equal(Codes.Refused, ben.Ask(sdk => sdk.TeamKickMember(ben.Id, team.leaderId))!.Code);
        Assert.True(anna.Ask(sdk => sdk.TeamKickMember(anna.Id, members.Keys.Single(md5 => md5 != team.leaderId)))!.IsDone);

        Assert.Equal(Codes.InNoTeam, ben.Ask(sdk => sdk.TeamQueryMsg(ben.Id))!.Code);
    }
}
