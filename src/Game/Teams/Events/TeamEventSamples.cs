using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

sealed class TeamEventSamples : Samples
{
    public TeamEventSamples()
    {
        Window<TeamBattleWindow>(before: static () => Battle(hoursLeft: 55));
        Window<TeamBattleWindow>(static window => window.ShowPage(1), "Members", static () => Battle(hoursLeft: 55));
        Window<TeamBattleWindow>(static window => window.OnTimeValidated(true), "Prize", static () => Battle(hoursLeft: 0));
        Window<TeamBattleWindow>(null, "NoTeam", static () => Rivals.Begin(TeamBattleManager.Instance, hoursLeft: 0));
        Window<TeamBattleJoinWindow>(static window => window.Setup(static () => { }), before: static () => Battle(hoursLeft: 55));
        Window<TeamBattleJoinWindow>(null, "NoTeam", static () => Rivals.Begin(TeamBattleManager.Instance, hoursLeft: 55));
        Window<TeamTreasureWindow>(static window => window.OnTimeValidated(true), before: static () =>
        {
            Treasure(hoursLeft: 70, collected: 640);
            TeamTreasureManager.Instance.ClaimStagePrize(0);
        });
        Window<TeamTreasureWindow>(
            static window => window.OnTimeValidated(true),
            "Prize",
            static () => Treasure(hoursLeft: 20, collected: 812));
        Window<TeamTreasureWindow>(
            static _ => Treasure(hoursLeft: 70, collected: 640),
            "Grows",
            static () => Treasure(hoursLeft: 70, collected: 180));
        Window<TeamTreasureWindow>(null, "Late", static () =>
        {
            TeamMates.Begin(TeamTreasureManager.Instance, hoursLeft: 70);
            TeamMates.TellTreasure(level: 1, collected: 300, own: 4, [180, 142, 97, 0, 2], late: 1);
        });
        Window<TeamTreasureWindow>(null, "NoTeam", static () => Rivals.Begin(TeamTreasureManager.Instance, hoursLeft: 0));
        Window<TeamTreasureJoinWindow>(
            static window => window.Setup(static () => { }),
            before: static () => Treasure(hoursLeft: 70, collected: 640));
        Window<TeamTreasureJoinWindow>(null, "NoTeam", static () => Rivals.Begin(TeamTreasureManager.Instance, hoursLeft: 70));
        Scene("TeamBattle", static level => Rivals.ShowMap(level, LevelToken.teamBattle, count: 3, static () => Battle(hoursLeft: 55)));
        Scene("TeamTreasure", static level =>
            Rivals.ShowMap(level, LevelToken.teamTreasure, count: 5, static () => Treasure(hoursLeft: 70, collected: 640)));
    }

    static void Battle(int hoursLeft)
    {
        TeamMates.Begin(TeamBattleManager.Instance, hoursLeft);
        int[] teams = [.. Enumerable.Range(0, 40).Select(static i => 1840 - i * 43)];
        TeamMates.TellBattle(teams, ownTeam: 3, own: 2, [96, 91, 86, 81, 72, 60, 44, 31, 17, 8, 3, 0, 0, 12], late: 1);
    }

    static void Treasure(int hoursLeft, int collected)
    {
        TeamMates.Begin(TeamTreasureManager.Instance, hoursLeft);
        TeamMates.TellTreasure(level: 1, collected, own: 1, [180, 142, 97, 80, 55, 40, 26, 14, 6, 0, 0, 0, 9], late: 1);
    }
}

/// <summary>Gives the game standings of team events, as if a server had sent them. Used by samples and tests.</summary>
public static class TeamMates
{
    static readonly string[] Teams =
    [
        "Honeybees", "Moonlight", "Cubs", "Der Obstgarten", "Звёзды", "さくら", "Les Renards",
        "Windmill", "Team Max", "Las Abejas", "달빛", "Owls", "Sunny Side", "Mondschein",
    ];

    static VantrelHelper Servers => VantrelHelper.Instance;

    /// <summary>Begins an event for a player who is in a team.</summary>
    public static void Begin(TeamEventManager owner, int hoursLeft)
    {
        Servers.SetTeam("own", "21", "Der Obstgarten");
        Rivals.Begin(owner, hoursLeft);
    }

    /// <summary>Reports the standings of the event to the game. Points are listed from the best one down.</summary>
    /// <param name="ownTeam">Index of the player's team in the list.</param>
    /// <param name="own">Index of the player among the members.</param>
    /// <param name="late">Number of members, counted from the end of the list, who joined after the event had begun.</param>
    public static void TellBattle(IReadOnlyList<int> teams, int ownTeam, int own, IReadOnlyList<int> members, int late = 0)
    {
        var list = teams.Select((points, i) => JsonUtil.Serialize(new JsonObject
        {
            ["teamId"] = i == ownTeam ? Servers.TeamId : $"team {i:00}",
            ["name"] = Teams[i % Teams.Length],
            ["logo"] = $"{i * 23 % TeamIcon.Count}",
            ["contribution"] = points,
        }));
        Servers.OnBattleAnswered(new("battle", 0, 0, [.. list], List(TeamBattleManager.Instance, own, members, late)));
        Tell();
    }

    /// <inheritdoc cref="TellBattle"/>
    public static void TellTreasure(int level, int collected, int own, IReadOnlyList<int> members, int late = 0)
    {
        Servers.OnTreasureAnswered(new(List(TeamTreasureManager.Instance, own, members, late), "treasure", 0, 0, level, collected));
        Tell();
    }

    static void Tell() => Managers.Notify<ITeamListener>(static manager => manager.OnStandingsReceived(isNew: true));

    static List<EventMember> List(TeamEventManager owner, int own, IReadOnlyList<int> members, int late)
    {
        return [.. members.Select(Member)];

        EventMember Member(int points, int i)
        {
            var player = Rivals.Player(i);
            var data = new JsonObject
            {
                ["Name"] = player.Name,
                ["PortraitId"] = player.PortraitId,
                ["GoldPortrait"] = player.GoldPortrait,
                [owner.Field] = points,
            };
            return new(i == own ? Servers.UserIdMD5 : $"member {i}", isBan: i >= members.Count - late, JsonUtil.Serialize(data));
        }
    }
}
