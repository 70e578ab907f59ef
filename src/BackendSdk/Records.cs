namespace Cubegrove.BackendSdk;

/// <summary>What a server has answered: its code and, with some codes, what was asked for.</summary>
public sealed record Answer<T>(int Code, T? Value = default)
{
    public bool IsDone => Code == Codes.Done;
}

public static class Codes
{
    public const int OtherAccount = 100, Done = 200, InNoTeam = 1005, InTeamAlready = 1005, TeamIsFull = 1006, InThisTeam = 1007;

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
