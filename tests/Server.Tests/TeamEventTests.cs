using System.Text.Json.Nodes;
namespace Cubegrove.Server.Tests;

/// <summary>Team battles run from Friday to Monday and team treasures from Monday to Friday, both starting at 8:00.</summary>
public sealed class TeamEventTests : ServerTestBase
{
    readonly Client anna, ben;

    public TeamEventTests()
    {
        host.Now = new(2023, 9, 7, 20, 0, 0, TimeSpan.Zero);        // a Thursday
        (anna, ben) = (host.AddClient().LogIn("Anna"), host.AddClient().LogIn("Ben"));
        anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 0, minJoinLevel: 0)));
    }

    static int Points(EventMember member, string field) => (int)JsonNode.Parse(member.userData)![field]!;
    static int Points(TeamBattle battle, string team) =>
        (int)battle.globalList.Select(text => JsonNode.Parse(text)!).Single(row => $"{row["name"]}" == team)["contribution"]!;

    [Fact]
    public void Battle_points_are_added_up_for_player_and_team_and_start_at_zero_in_the_next_battle()
    {
        anna.Save("\"Coin\":120,\"BattleCnt\":50");          // no battle is running
        host.Now = host.Now.AddHours(14);                    // Friday, 10:00
        anna.Save("\"BattleCnt\":3");
        host.Now = host.Now.AddDays(2);
        anna.Save("\"BattleCnt\":5");

        var battle = anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!;

        Assert.Equal(
            (8, 8, false),
            (Points(battle.teamMemberList.Single(), "BattleCnt"), Points(battle, "Two"), battle.teamMemberList[0].isBan));
        Assert.Contains("\"Coin\":120", anna.Ask(sdk => sdk.UserUidLogin("device of Anna", "deviceId"))!.Value!.data);

        host.Now = host.Now.AddDays(1);                      // Monday, 10:00
        anna.Save("\"BattleCnt\":50");                       // too late
        host.Now = host.Now.AddDays(4);
        Assert.Equal(0, Points(anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!, "Two"));
        Assert.Equal(8, Points(anna.Ask(sdk => sdk.QueryHistoryTeamBattleInfo(battle.battleId, anna.Id))!.Value!, "Two"));
        Assert.False(anna.Ask(sdk => sdk.QueryHistoryTeamTreasureInfo(battle.battleId, anna.Id))!.IsDone);
    }

    [Fact]
    public void Points_of_a_member_who_joined_during_the_battle_do_not_count_for_the_team()
    {
        host.Now = host.Now.AddHours(14);
        Assert.Empty(anna.Ask(sdk => sdk.TeamSearch("Two"))!.Value!);            // closed
        Assert.True(anna.Ask(sdk => sdk.TeamEdit(anna.Id, new("3", "", status: 1, minJoinLevel: 0)))!.IsDone);
        var team = anna.Ask(sdk => sdk.TeamSearch("Two"))!.Value!.Single().id;
        ben.Ask(sdk => sdk.TeamJoin(ben.Id, team));
        ben.Save("\"BattleCnt\":90");

        var battle = ben.Ask(sdk => sdk.QueryTeamBattleInfo(ben.Id))!.Value!;

        Assert.Equal(
            (true, 90, 0),
            (battle.teamMemberList[^1].isBan, Points(battle.teamMemberList[^1], "BattleCnt"), Points(battle, "Two")));
        Assert.Equal(
            new(isBattleOpen: true, isBattleLessMinMember: true, isBattleBan: true, isTreasureOpen: false, isTreasureChangeTeam: true),
            ben.Ask(sdk => sdk.QueryUserTeamData(ben.Id))!.Value);
        ben.Ask(sdk => sdk.TeamLeave(ben.Id));
        Assert.Equal(Codes.HasNoTeam, ben.Ask(sdk => sdk.QueryUserTeamData(ben.Id))!.Code);
        Assert.Equal(Codes.InNoTeam, ben.Ask(sdk => sdk.QueryTeamTreasureInfo(ben.Id))!.Code);
    }

    /// <summary>The first report gets no answer, because the player changes to another account at that moment.</summary>
    [Fact]
    public void Points_reported_again_by_the_new_account_of_a_player_count_once()
    {
        host.Now = host.Now.AddHours(14);
        ben.Ask(sdk => sdk.UserUidBind(ben.Id, "facebook", "code of Ben"));
        anna.Save("\"BattleCnt\":5,\"BattleCntName\":\"first\"");
        anna.Ask(sdk => sdk.UserUidBind(anna.Id, "facebook", "code of Ben"));

        ben.Save("\"BattleCnt\":7,\"BattleCntName\":\"first\"");

        Assert.Equal(7, Points(ben.Ask(sdk => sdk.QueryTeamBattleInfo(ben.Id))!.Value!, "Two"));
    }

    /// <summary>Otherwise one player with a wrong count would hide the battle from the whole team.</summary>
    [Fact]
    public void Any_number_of_points_can_be_shown()
    {
        host.Now = host.Now.AddHours(14);
        anna.Save("\"BattleCnt\":2147483647");
        anna.Ask(sdk => sdk.TeamLeave(anna.Id));
        anna.Save("\"BattleCnt\":2147483647");
        anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Three", "", status: 0, minJoinLevel: 0)));

        Assert.Equal(int.MaxValue, Points(anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!.teamMemberList.Single(), "BattleCnt"));
    }

    [Fact]
    public void A_team_that_opened_all_chests_gets_a_harder_treasure_next_time()
    {
        host.Now = host.Now.AddDays(5);                      // Tuesday
        Assert.Equal((1, 0), TreasureLevelAndPoints());
        anna.Save("\"TeamTreasureCnt\":800");
        Assert.Equal((1, 800), TreasureLevelAndPoints());

        host.Now = host.Now.AddDays(7);

        Assert.Equal((2, 0), TreasureLevelAndPoints());

        (int, int) TreasureLevelAndPoints() =>
            anna.Ask(sdk => sdk.QueryTeamTreasureInfo(anna.Id))!.Value is { } treasure ? (treasure.level, treasure.sumItemCount) : default;
    }
}
