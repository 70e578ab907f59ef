namespace Cubegrove.BackendSdk;

/// <summary>What a server has answered: its code and, with some codes, what was asked for.</summary>
public sealed record Answer<T>(int Code, T? Value = default)
{
    public bool IsDone => Code == Codes.Done;
}

public static class Codes
{
    public const int OtherAccount = 100, Done = 200, InNoTeam = 1005, InTeamAlready = 1005, TeamIsFull = 1006, InThisTeam = 1007;

    /// <summary>The player's team events have a code of their own for the same.</summary>
    public const int HasNoTeam = 1004;

    /// <summary>The server has never heard of this player.</summary>
    public const int UnknownPlayer = 404;
    /// <summary>The rules are against it.</summary>
    public const int Refused = 403;
}

/// <summary>The answer is its code alone.</summary>
public readonly record struct Nothing;

/// <param name="userId">Known to this player alone: others see its MD5.</param>
public sealed record ServerUserInfo(string userId, string data);

/// <param name="memberInfoDict">What the members tell about themselves, by the MD5 of their ids.</param>
public sealed record GroupInfo(string groupId, OrderedDictionary<string, string> memberInfoDict, int level);

public sealed record TopInfo(string encryptUserId, string teamName, string teamId, string topData);

public sealed record TeamTopInfo(string id, string name, string logo, int curMemberCount, int maxMemberCount, int score);

/// <summary>Rankings by their category.</summary>
public sealed record TopLists(int refreshSecond, Dictionary<int, List<TopInfo>> players, Dictionary<int, List<TeamTopInfo>> teams, long curServerTime);

/// <param name="leaderId">An MD5, like the keys of the members.</param>
public sealed record Team(
    string id, string logo, string name, string description, int maxMemberCount, int minJoinLevel, int score, int weekHelps,
    string leaderId, int status, OrderedDictionary<string, string> memberDictionary);

public sealed record TeamBaseInfo(string id, string logo, string name, int maxMemberCount, int curMemberCount);

/// <param name="status">1 is open.</param>
public sealed record CreateTeamParams(string logo, string name, string description, int status, int minJoinLevel, string data = "");

/// <summary>What its leader may change.</summary>
public sealed record EditTeamParams(string logo, string description, int status, int minJoinLevel);

public sealed record TeamMsg(string id, int category, string md5SenderId, string senderNickname, string content, long createTime);

public sealed record TeamBoard(long serverTime, List<TeamMsg> teamMsgList);

public sealed record UserEmail(string id, int category, string content, int status, long createTime);

// ---- events of teams

/// <param name="isBan">Joined too late to take part.</param>
/// <param name="userData">What the member tells, with the points of this event.</param>
public sealed record EventMember(string md5UserId, bool isBan, string userData);

/// <param name="globalList">A record in JSON for each team.</param>
public sealed record TeamBattle(string battleId, long endTime, int validTime, List<string> globalList, List<EventMember> teamMemberList);

/// <param name="level">How much the chests ask for: 1 to 6.</param>
/// <param name="sumItemCount">What all members have collected.</param>
public sealed record TeamTreasure(List<EventMember> teamMemberList, string treasureId, long endTime, int validTime, int level, int sumItemCount);

/// <summary>How the events of teams stand for the player.</summary>
public sealed record UserTeamData(bool isBattleOpen, bool isBattleLessMinMember, bool isBattleBan, bool isTreasureOpen, bool isTreasureChangeTeam);

// ---- what no game asks for yet

/// <param name="md5">Of the value, by which a game knows whether its copy is the newest.</param>
public sealed record ConfigInfo(int category, bool isUpdate, string md5, string value);

public sealed record VersionNotice(bool isUpdate, int mode, string title, string content);

/// <param name="members">MD5s of players, and what they tell.</param>
public sealed record FameInfo(int index, List<KeyValuePair<string, string>> members);

public sealed record UserStrategy(long remainingTime, long createTime, List<string> strategyInfoList);

/// <summary>What can be had with one request.</summary>
public enum LaunchKey { ServerTime = 1, Rankings, Emails, Strategies, User, Team, Configuration }

/// <summary>Only what was asked for is there.</summary>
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
