using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.BackendSdk;

/// <summary>
/// The table of all operations. A row names the records for the log, the path, the texts that must be there,
/// the values in the order in which they are sent, and how the answer is read.
/// </summary>
partial class VantrelSdk
{
    // ---- time and accounts

    public Task<Answer<long>?> QueryServerTime() =>
        Ask("QueryServerTime", "v1/queryServerTime", [], [], static from => new Answer<long>(Code(from), from.Long()));

    public Task<Answer<ServerUserInfo>?> UserUidLogin(string uid, string uidCategory) =>
        Ask("UserUidLogin", "v1/userUidLogin", [("UserUidLogin device", uid)],
            [config.Country.ToUpperInvariant(), config.PlatformId, config.ChannelId, config.Version, uid, config.UserCategory, config.Origin, config.Campaign, uidCategory],
            With(Done, User));

    public Task<Answer<ServerUserInfo>?> UserUidBind(string userId, string uidCategory, string uid) =>
        Ask("UserUidBind", "v1/userBind", Together("UserBind userId ,uidCategory or uid", userId, uidCategory, uid),
            [userId, uidCategory, uid, config.Version, config.PlatformId, config.ChannelId],
            With(OtherAccount, User));

    public Task<Answer<ServerUserInfo>?> UserSaveData(string userId, string data) =>
        Ask("UserSaveData", "v2/userSaveData", Together("UserSaveData userId, userData", userId, data), [userId, data, config.PlatformId], With(OtherAccount, User));

    // ---- groups of players and rankings

    public Task<Answer<GroupInfo>?> GroupJoin(string userId, long startTime, long endTime, string data, int category, int level) =>
        Ask("GroupJoin", "v3/joinGroup", [], [config.PlatformId, userId, startTime, endTime, data, category, level], With(Done, Group));

    public Task<Answer<GroupInfo>?> GroupQuery(string groupId, int category) =>
        Ask("GroupQuery", "v3/queryGroup", [("GroupQuery groupId", groupId)], [config.PlatformId, groupId, category], With(Done, Group));

    public Task<Answer<Nothing>?> GroupSaveData(string userId, string groupId, string data, int category) =>
        Ask("GroupSaveData", "v2/saveDataToGroup", [("GroupSaveData userId", userId), ("GroupSaveData groupId", groupId), ("GroupSaveData data", data)],
            [config.PlatformId, userId, groupId, data, category], CodeAlone);

    public Task<Answer<TopLists>?> QueryTopInfo(string userId, params int[] topCategoryList) =>
        Ask("TopInfo", "v4/queryTopInfo", [("query top info userId", userId)], [userId, config.PlatformId, topCategoryList], With(Done, Tops));

    // ---- teams

    public Task<Answer<Team>?> TeamCreate(string userId, CreateTeamParams team) =>
        Ask("TeamCreate", "v1/createTeam", [("TeamCreate userId", userId)],
            [userId, team.logo, team.name, team.description, team.status, team.minJoinLevel, team.data], With(Done, Team, InTeamAlready));

    public Task<Answer<Nothing>?> TeamEdit(string userId, EditTeamParams team) =>
        Ask("TeamEdit", "v1/editTeam", [("TeamEdit userId", userId)], [userId, team.logo, team.description, team.status, team.minJoinLevel], CodeAlone);

    public Task<Answer<Team>?> TeamJoin(string userId, string teamId) =>
        Ask("TeamJoin", "v1/joinTeam", [("TeamJoin userId", userId), ("TeamJoin teamId", teamId)], [userId, teamId], With(Done, Team, InThisTeam));

    public Task<Answer<Nothing>?> TeamLeave(string userId) =>
        Ask("TeamLeave", "v1/leaveTeam", [("TeamLeave userId", userId)], [userId], CodeAlone);

    public Task<Answer<Nothing>?> TeamKickMember(string userId, string kickMd5UserId) =>
        Ask("TeamKickMember", "v1/kickTeamMember", [("TeamKickMember userId", userId), ("TeamKickMember kickMd5UserId", kickMd5UserId)], [userId, kickMd5UserId], CodeAlone);

    public Task<Answer<Team>?> TeamQueryInfo(string teamId) =>
        Ask("TeamQueryInfo", "v2/queryTeamInfo", [("TeamQueryInfo teamId", teamId)], [config.PlatformId, teamId], With(Done, Team));

    public Task<Answer<List<TeamBaseInfo>>?> TeamQuery(string userId) =>
        Ask("TeamQuery", "v1/queryTeam", [("TeamQuery userId", userId)], [userId], With(Done, Teams));

    public Task<Answer<List<TeamBaseInfo>>?> TeamSearch(string searchName) =>
        Ask("TeamSearch", "v2/searchTeam", [("TeamSearch searchName", searchName)], [config.PlatformId, searchName], With(Done, Teams));

    // ---- messages, lives and mail

    public Task<Answer<TeamBoard>?> TeamQueryMsg(string userId) =>
        Ask("TeamQueryMsg", "v1/queryTeamMsg", [("TeamQueryMsg userId", userId)], [userId], With(Done, Board));

    public Task<Answer<TeamBoard>?> TeamChat(string userId, string content) =>
        Ask("TeamChat", "v1/chatInTeam", [("TeamChat userId", userId), ("TeamChat content", content)], [userId, content], With(Done, Board));

    public Task<Answer<TeamBoard>?> TeamApplyHelps(string userId) =>
        Ask("TeamApplyHelps", "v1/applyHelpInTeam", [("TeamApplyHelps userId", userId)], [userId], With(Done, Board));

    public Task<Answer<Nothing>?> TeamGivingLife(string userId, string teamMsgId) =>
        Ask("TeamGivingLife", "v1/givingLifeInTeam", [("TeamGivingLife userId", userId), ("TeamGivingLife teamMsgId", teamMsgId)], [userId, teamMsgId], CodeAlone);

    public Task<Answer<List<UserEmail>>?> EmailQuery(string userId) =>
        Ask("EmailQuery", "v2/queryUserEmail", [("query user email userId", userId)], [userId, config.Language.ToLowerInvariant()], With(Done, Mails));

    public Task<Answer<Nothing>?> EmailComplete(string userId, string emailId, string data = "{}") =>
        Ask("UserEmailComplete", "v1/completeUserEmail", [("complete user email userId", userId), ("complete user email emailId", emailId)], [userId, emailId, data], CodeAlone);

    /// <summary>The log has one name for them all.</summary>
    static (string Name, string Text)[] Together(string name, params string[] texts) => [.. texts.Select(text => (name, text))];

    // ---- how answers are read

    /// <summary>The value comes with these codes only, and not always.</summary>
    static Func<WireReader, Answer<T>> With<T>(int code, Func<WireReader, T> read, int orCode = 0) => from =>
    {
        var told = Code(from);
        return from.TakeNil() || told != code && told != orCode ? new(told) : new(told, read(from));
    };

    static Answer<Nothing> CodeAlone(WireReader from) => new(Code(from));

    /// <summary>The head of each record tells how many values it has, which is known.</summary>
    static int Code(WireReader from)
    {
        from.List();
        return from.Int();
    }

    static string Text(WireReader from) => from.Text() ?? "";

    static ServerUserInfo User(WireReader from)
    {
        from.List();
        return new(Text(from), Text(from));
    }

    static GroupInfo Group(WireReader from) => new(Text(from), from.Texts(), from.Int());

    static Team Team(WireReader from) => new(
        Text(from), Text(from), Text(from), Text(from), from.Int(), from.Int(), from.Int(), from.Int(), Text(from), from.Int(), from.Texts());

    static List<TeamBaseInfo> Teams(WireReader from) => from.List(() =>
    {
        from.List();
        return new TeamBaseInfo(Text(from), Text(from), Text(from), from.Int(), from.Int());
    });

    static TeamBoard Board(WireReader from) => new(from.Long(), from.List(() =>
    {
        from.List();
        return new TeamMsg(Text(from), from.Int(), Text(from), Text(from), Text(from), from.Long());
    }));

    static List<UserEmail> Mails(WireReader from) => from.List(() =>
    {
        from.List();
        return new UserEmail(Text(from), from.Int(), Text(from), from.Int(), from.Long());
    });

    static TopLists Tops(WireReader from)
    {
        var refreshSecond = from.Int();
        Dictionary<int, List<TopInfo>> players = [];
        Dictionary<int, List<TeamTopInfo>> teams = [];
        for (var left = from.Map(); left > 0; left--)
        {
            var category = from.Int();
            if (category is 4 or 5) teams[category] = Rows(from, () => new TeamTopInfo(Text(from), Text(from), Text(from), from.Int(), from.Int(), from.Int()));
            else players[category] = Rows(from, () => new TopInfo(Text(from), Text(from), Text(from), Text(from)));
        }
        return new(refreshSecond, players, teams, from.Long());
    }

    /// <summary>A row without values is none.</summary>
    static List<T> Rows<T>(WireReader from, Func<T> read) where T : class => [.. from.List(() => from.List() == 0 ? null : read()).OfType<T>()];
}
