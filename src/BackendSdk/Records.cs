namespace Cubegrove.BackendSdk;

/// <summary>An answer of the server: a code (see <see cref="Codes"/>) and, with some codes, the requested value.</summary>
public sealed record Answer<T>(int Code, T? Value = default)
{
    public bool IsDone => Code == Codes.Done;
}

/// <summary>The codes with which answers of the server begin.</summary>
public static class Codes
{
    public const int Done = 200, TeamIsFull = 1006, InThisTeam = 1007;
    /// <summary>The social account is linked to another player, whose data follows. Also stands for a failed upload.</summary>
    public const int OtherAccount = 100;
    /// <summary>These two have the same code. It means that the player is in a team already if the request was to create one.</summary>
    public const int InNoTeam = 1005, InTeamAlready = 1005;

    /// <summary>Answer to requests about team events if the player is in no team. Other requests get <see cref="InNoTeam"/>.</summary>
    public const int HasNoTeam = 1004;

    /// <summary>The player's id is unknown.</summary>
    public const int UnknownPlayer = 404;
    /// <summary>The request breaks a rule of the game.</summary>
    public const int Refused = 403;
}

/// <summary>The value type of answers that consist of a code only.</summary>
public readonly record struct Nothing;

/// <param name="userId">A secret known to this player only; others see its MD5.</param>
public sealed record ServerUserInfo(string userId, string data);

/// <param name="memberInfoDict">Data of the members, by the MD5 of their ids.</param>
public sealed record GroupInfo(string groupId, OrderedDictionary<string, string> memberInfoDict, int level);

public sealed record TopInfo(string encryptUserId, string teamName, string teamId, string topData);

public sealed record TeamTopInfo(string id, string name, string logo, int curMemberCount, int maxMemberCount, int score);

/// <summary>The requested rankings by category, of players and of teams.</summary>
public sealed record TopLists(
    int refreshSecond, Dictionary<int, List<TopInfo>> players, Dictionary<int, List<TeamTopInfo>> teams, long curServerTime);

/// <param name="leaderId">MD5 of the leader's id. The members are also listed by MD5.</param>
public sealed record Team(
    string id, string logo, string name, string description, int maxMemberCount, int minJoinLevel, int score, int weekHelps,
    string leaderId, int status, OrderedDictionary<string, string> memberDictionary);

public sealed record TeamBaseInfo(string id, string logo, string name, int maxMemberCount, int curMemberCount);

/// <param name="status">1 if the team is open for everybody.</param>
public sealed record CreateTeamParams(string logo, string name, string description, int status, int minJoinLevel, string data = "");

/// <summary>The properties that a team's leader can change.</summary>
public sealed record EditTeamParams(string logo, string description, int status, int minJoinLevel);

public sealed record TeamMsg(string id, int category, string md5SenderId, string senderNickname, string content, long createTime);

public sealed record TeamBoard(long serverTime, List<TeamMsg> teamMsgList);

public sealed record UserEmail(string id, int category, string content, int status, long createTime);

// ---- team events

/// <param name="isBan">True if the member joined too late to take part.</param>
/// <param name="userData">Data of the member, including the points in this event.</param>
public sealed record EventMember(string md5UserId, bool isBan, string userData);

/// <param name="globalList">A JSON record for each team.</param>
public sealed record TeamBattle(string battleId, long endTime, int validTime, List<string> globalList, List<EventMember> teamMemberList);

/// <param name="level">Difficulty from 1 to 6; higher levels need more points for each chest.</param>
/// <param name="sumItemCount">Number of points collected by all members.</param>
public sealed record TeamTreasure(
    List<EventMember> teamMemberList, string treasureId, long endTime, int validTime, int level, int sumItemCount);

/// <summary>Tells which team events are running, and whether the player and the team can take part.</summary>
/// <param name="isBattleLessMinMember">True if the team has too few members for the battle.</param>
/// <param name="isBattleBan">True if the player joined the team after the start of the battle.</param>
/// <param name="isTreasureChangeTeam">True if the player joined the team after the start of the treasure hunt.</param>
public sealed record UserTeamData(
    bool isBattleOpen, bool isBattleLessMinMember, bool isBattleBan, bool isTreasureOpen, bool isTreasureChangeTeam);

// ---- answers to requests that the game does not send yet

/// <param name="md5">MD5 of the value, by which a game recognises whether its copy is up to date.</param>
public sealed record ConfigInfo(int category, bool isUpdate, string md5, string value);

public sealed record VersionNotice(bool isUpdate, int mode, string title, string content);

/// <param name="members">The players' data by the MD5 of their ids.</param>
public sealed record FameInfo(int index, List<KeyValuePair<string, string>> members);

public sealed record UserStrategy(long remainingTime, long createTime, List<string> strategyInfoList);

/// <summary>The pieces of information that a Launch request can combine.</summary>
public enum LaunchKey { ServerTime = 1, Rankings, Emails, Strategies, User, Team, Configuration }

/// <summary>Answer to a Launch request; pieces that were not requested are null.</summary>
public sealed class LaunchInfo
{
    public long serverTime;
    public TopLists? rankings;
    public List<UserEmail>? userEmailsList;
    public List<UserStrategy>? userStrategyList;
    public ServerUserInfo? serverUserInfo;
    public string? userTeamId;
    public List<ConfigInfo>? configInfoList;
}
