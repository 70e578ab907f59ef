using System.Text.Json.Nodes;
namespace Cubegrove.Server.Tests;

/// <summary>Battles from Friday to Monday, treasures from Monday to Friday, both from eight o'clock.</summary>
public sealed class TeamEventTests : InTown
{
    readonly Client anna, ben;

    public TeamEventTests()
    {
        town.Now = new(2023, 9, 7, 20, 0, 0, TimeSpan.Zero);        // a Thursday
        (anna, ben) = (town.Arrive().LogIn("Anna"), town.Arrive().LogIn("Ben"));
        anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 0, minJoinLevel: 0)));
    }

    static int Points(EventMember member, string field) => (int)JsonNode.Parse(member.userData)![field]!;
    static int Points(TeamBattle battle, string team) => (int)battle.globalList.Select(text => JsonNode.Parse(text)!).Single(row => $"{row["name"]}" == team)["contribution"]!;

    [Fact]
    public void What_comes_in_a_battle_adds_up_for_player_and_team_and_the_next_one_begins_anew()
    {
        anna.Save("\"Coin\":120,\"BattleCnt\":50");          // no battle runs
        town.Now = town.Now.AddHours(14);                    // Friday, ten o'clock
        anna.Save("\"BattleCnt\":3");
        anna.Save("\"BattleCnt\":5");

        var battle = anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!;

        Assert.Equal((8, 8, false), (Points(battle.teamMemberList.Single(), "BattleCnt"), Points(battle, "Two"), battle.teamMemberList[0].isBan));
        Assert.Contains("\"Coin\":120", anna.Ask(sdk => sdk.UserUidLogin("device of Anna", "deviceId"))!.Value!.data);

        town.Now = town.Now.AddDays(7);
        Assert.Equal(0, Points(anna.Ask(sdk => sdk.QueryTeamBattleInfo(anna.Id))!.Value!, "Two"));
        Assert.Equal(8, Points(anna.Ask(sdk => sdk.QueryHistoryTeamBattleInfo(battle.battleId, anna.Id))!.Value!, "Two"));
        Assert.False(anna.Ask(sdk => sdk.QueryHistoryTeamTreasureInfo(battle.battleId, anna.Id))!.IsDone);
    }

    [Fact]
    public void Who_joins_later_collects_for_nobody()
    {
        town.Now = town.Now.AddHours(14);
        var team = anna.Ask(sdk => sdk.TeamEdit(anna.Id, new("3", "", status: 1, minJoinLevel: 0)))!.IsDone ? anna.Ask(sdk => sdk.TeamSearch("Two"))!.Value!.Single().id : "";
        ben.Ask(sdk => sdk.TeamJoin(ben.Id, team));
        ben.Save("\"BattleCnt\":90");

        var battle = ben.Ask(sdk => sdk.QueryTeamBattleInfo(ben.Id))!.Value!;

        Assert.Equal((true, 90, 0), (battle.teamMemberList[^1].isBan, Points(battle.teamMemberList[^1], "BattleCnt"), Points(battle, "Two")));
        Assert.Equal(new(isBattleOpen: true, isBattleLessMinMember: true, isBattleBan: true, isTreasureOpen: false, isTreasureChangeTeam: true), ben.Ask(sdk => sdk.QueryUserTeamData(ben.Id))!.Value);
        ben.Ask(sdk => sdk.TeamLeave(ben.Id));
        Assert.Equal(Codes.HasNoTeam, ben.Ask(sdk => sdk.QueryUserTeamData(ben.Id))!.Code);
        Assert.Equal(Codes.InNoTeam, ben.Ask(sdk => sdk.QueryTeamTreasureInfo(ben.Id))!.Code);
    }

    [Fact]
    public void A_team_that_has_opened_all_chests_is_asked_for_more()
    {
        town.Now = town.Now.AddDays(5);                      // Tuesday
        Assert.Equal((1, 0), Hunt());
        anna.Save("\"TeamTreasureCnt\":800");
        Assert.Equal((1, 800), Hunt());

        town.Now = town.Now.AddDays(7);

        Assert.Equal((2, 0), Hunt());

        (int, int) Hunt() => anna.Ask(sdk => sdk.QueryTeamTreasureInfo(anna.Id))!.Value is { } treasure ? (treasure.level, treasure.sumItemCount) : default;
    }
}
