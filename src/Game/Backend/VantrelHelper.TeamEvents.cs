using System.Text.Json.Serialization;
using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>How the player's team stands in its battle and its treasure. An event that is over can still be asked for, as long as its id is kept.</summary>
partial class VantrelHelper
{
    readonly Saved<string> teamBattleId = new("Vantrel_TeamBattleId"), teamTreasureId = new("Vantrel_TeamTreasureIdKey");
    readonly Cache<TeamBattleInfo> battle = new("TeamBattleCache");
    readonly Cache<TeamTreasureInfo> treasure = new("TeamTreasureCache");
    readonly Cache<UserTeamFlags> userTeamData = new("UserTeamDataCache");

    /// <summary>Empty until the running one was asked for. A new event clears it.</summary>
    public string TeamBattleId
    {
        get => teamBattleId;
        set => teamBattleId.Value = value;
    }

    public string TeamTreasureId
    {
        get => teamTreasureId;
        set => teamTreasureId.Value = value;
    }

    /// <summary>The best team comes first. Nothing, if none is being followed.</summary>
    public TeamBattleInfo? GetBattleInfo() => teamBattleId != "" && battle.Value.TeamBattleId == teamBattleId ? battle.Value : null;
    public TeamTreasureInfo? GetTreasureInfo() => teamTreasureId != "" && treasure.Value.TeamTreasureId == teamTreasureId ? treasure.Value : null;
    /// <summary>Whether the team and its player may take part. Nothing, if no server has said so yet.</summary>
    public UserTeamData? GetUserTeamData() => userTeamData.Value.Flags;

    /// <summary>Nothing is sent while the player is in no team: a refusal would read as if there were no network.</summary>
    public void RefreshTeamBattle(Action<bool>? answer = null)
    {
        if (TeamId == "") return;
        Log.InEditor(teamBattleId == "" ? "查询团战信息" : $"查询历史团战信息, battleId:{teamBattleId}");
        if (teamBattleId == "") Ask(servers => servers.QueryTeamBattleInfo(userId), OnBattleAnswered, Tell(answer), asMember: true);
        else Ask(servers => servers.QueryHistoryTeamBattleInfo(teamBattleId, userId), OnBattleAnswered, Tell(answer), asMember: true);
    }

    /// <inheritdoc cref="RefreshTeamBattle"/>
    public void RefreshTeamTreasure(Action<bool>? answer = null)
    {
        if (TeamId == "") return;
        Log.InEditor(teamTreasureId == "" ? "查询团队宝藏信息" : $"查询历史团队宝藏信息，treasureId:{teamTreasureId}");
        if (teamTreasureId == "") Ask(servers => servers.QueryTeamTreasureInfo(userId), OnTreasureAnswered, Tell(answer), asMember: true);
        else Ask(servers => servers.QueryHistoryTeamTreasureInfo(teamTreasureId, userId), OnTreasureAnswered, Tell(answer), asMember: true);
    }

    static Action<bool> Tell(Action<bool>? answer) => isDone =>
    {
        TellOfFailure(isDone);
        Managers.Tell<IPlaysForTeam>(manager => manager.OnStandingsReceived(isDone));
        answer?.Invoke(isDone);
    };

    public void OnBattleAnswered(TeamBattle? told)
    {
        if (told == null) return;
        battle.Value = new()
        {
            TeamBattleId = told.battleId,
            EndTimeUnix = told.endTime,
            TeamMemberList = [.. told.teamMemberList.Select(Read)],
            GlobalTeamList = [.. told.globalList.Select(static team => JsonUtil.TryDeserialize<TeamBattleTeamData>(team)).OfType<TeamBattleTeamData>()
                .OrderByDescending(static team => team.contribution).ThenBy(static team => team.teamId, StringComparer.Ordinal)],
        };
        teamBattleId.Value = told.battleId;
    }

    public void OnTreasureAnswered(TeamTreasure? told)
    {
        if (told == null) return;
        treasure.Value = new() { TeamTreasureId = told.treasureId, EndTimeUnix = told.endTime, Level = told.level, Score = told.sumItemCount, TeamMemberList = [.. told.teamMemberList.Select(Read)] };
        teamTreasureId.Value = told.treasureId;
    }

    static TeamEventMember Read(EventMember member) => new() { userIdMd5 = member.md5UserId, isBan = member.isBan, userData = ReadPlayer(member.userData) };

    public void CompleteTeamTreasure(Action<bool>? answer = null)
    {
        Log.InEditor($"领取社团宝藏:{teamTreasureId}");
        Ask(servers => servers.CompleteTeamTreasure(teamTreasureId, userId), over: answer, asMember: true);
    }

    /// <summary>Nothing is sent while the player is in no team.</summary>
    public void RefreshUserTeamData()
    {
        if (TeamId != "") Ask(servers => servers.QueryUserTeamData(userId), flags => userTeamData.Value = new() { Flags = flags }, otherwise: (code, _) =>
        {
            if (code != Codes.HasNoTeam) return null;
            LoseTeam();
            return true;
        });
    }

    void ClearUserTeamData()
    {
        if (userTeamData.Value.Flags != null) userTeamData.Value = new();
    }

    sealed class UserTeamFlags
    {
        [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public UserTeamData? Flags;
    }
}

public sealed class TeamBattleInfo
{
    public string TeamBattleId = "";
    public long EndTimeUnix;
    /// <summary>The members of the player's own team.</summary>
    public List<TeamEventMember> TeamMemberList = [];
    public List<TeamBattleTeamData> GlobalTeamList = [];
}

public sealed class TeamBattleTeamData
{
    public string teamId = "", name = "", logo = "";
    public int contribution;
}

public sealed class TeamTreasureInfo
{
    public string TeamTreasureId = "";
    public long EndTimeUnix;
    /// <summary>How much the chests ask for, and what all have collected.</summary>
    public int Level, Score;
    public List<TeamEventMember> TeamMemberList = [];
}

public sealed class TeamEventMember
{
    public string userIdMd5 = "";
    public VantrelData userData = new();
    /// <summary>Joined too late to take part.</summary>
    public bool isBan;
}
