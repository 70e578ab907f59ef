using static Cubegrove.BackendSdk.Answers;
using static Cubegrove.BackendSdk.Codes;
namespace Cubegrove.BackendSdk;

/// <summary>
/// All operations of the server. Each passes these arguments to Ask: the name for the log, the path, the texts that must not be
/// empty, the values in the order in which they are sent, and the reader for the answer.
/// </summary>
partial class VantrelSdk
{
    // ---- time and accounts

    /// <summary>The answer always contains a time, whatever its code is.</summary>
    public Task<Answer<long>?> QueryServerTime() =>
        Ask("QueryServerTime", "v1/queryServerTime", [], [], static from => new Answer<long>(Code(from), from.Long()));

    public Task<Answer<ServerUserInfo>?> UserUidLogin(string uid, string uidCategory) =>
        Ask("UserUidLogin", "v1/userUidLogin", [("UserUidLogin device", uid)],
            [
                Country, config.PlatformId, config.ChannelId, config.Version, uid,
                config.UserCategory, config.Origin, config.Campaign, uidCategory,
            ],
            With(Done, User));

    public Task<Answer<ServerUserInfo>?> UserUidBind(string userId, string uidCategory, string uid) =>
        Ask("UserUidBind", "v1/userBind", Together("UserBind userId ,uidCategory or uid", userId, uidCategory, uid),
            [userId, uidCategory, uid, config.Version, config.PlatformId, config.ChannelId], With(OtherAccount, User));

    public Task<Answer<ServerUserInfo>?> UserSaveData(string userId, string data) =>
        Ask("UserSaveData", "v2/userSaveData", Together("UserSaveData userId, userData", userId, data),
            [userId, data, config.PlatformId], With(OtherAccount, User));

    public Task<Answer<ServerUserInfo>?> QueryUserData(string userId) =>
        Ask("QueryUserData", "v2/queryUserData", [("QueryUserData userId", userId)], [userId, config.PlatformId], With(Done, User));

    // ---- groups of players and rankings

    public Task<Answer<GroupInfo>?> GroupJoin(string userId, long startTime, long endTime, string data, int category, int level) =>
        Ask("GroupJoin", "v3/joinGroup", [], [config.PlatformId, userId, startTime, endTime, data, category, level], With(Done, Group));

    public Task<Answer<GroupInfo>?> GroupQuery(string groupId, int category) =>
        Ask("GroupQuery", "v3/queryGroup", [("GroupQuery groupId", groupId)], [config.PlatformId, groupId, category], With(Done, Group));

    public Task<Answer<Nothing>?> GroupSaveData(string userId, string groupId, string data, int category) =>
        Ask("GroupSaveData", "v2/saveDataToGroup",
            [("GroupSaveData userId", userId), ("GroupSaveData groupId", groupId), ("GroupSaveData data", data)],
            [config.PlatformId, userId, groupId, data, category], CodeAlone);

    public Task<Answer<TopLists>?> QueryTopInfo(string userId, params int[] topCategoryList) =>
        Ask("TopInfo", "v4/queryTopInfo", [("query top info userId", userId)],
            [userId, config.PlatformId, topCategoryList], With(Done, Tops));

    // ---- teams

    public Task<Answer<Team>?> TeamCreate(string userId, CreateTeamParams team) =>
        Ask("TeamCreate", "v1/createTeam", [("TeamCreate userId", userId)],
            [userId, team.logo, team.name, team.description, team.status, team.minJoinLevel, team.data],
            With(Done, OneTeam, InTeamAlready));

    public Task<Answer<Nothing>?> TeamEdit(string userId, EditTeamParams team) =>
        Ask("TeamEdit", "v1/editTeam", [("TeamEdit userId", userId)],
            [userId, team.logo, team.description, team.status, team.minJoinLevel], CodeAlone);

    public Task<Answer<Team>?> TeamJoin(string userId, string teamId) =>
        Ask("TeamJoin", "v1/joinTeam", [("TeamJoin userId", userId), ("TeamJoin teamId", teamId)],
            [userId, teamId], With(Done, OneTeam, InThisTeam));

    public Task<Answer<Nothing>?> TeamLeave(string userId) =>
        Ask("TeamLeave", "v1/leaveTeam", [("TeamLeave userId", userId)], [userId], CodeAlone);

    public Task<Answer<Nothing>?> TeamKickMember(string userId, string kickMd5UserId) =>
        Ask("TeamKickMember", "v1/kickTeamMember",
            [("TeamKickMember userId", userId), ("TeamKickMember kickMd5UserId", kickMd5UserId)],
            [userId, kickMd5UserId], CodeAlone);

    public Task<Answer<Team>?> TeamQueryInfo(string teamId) =>
        Ask("TeamQueryInfo", "v2/queryTeamInfo", [("TeamQueryInfo teamId", teamId)], [config.PlatformId, teamId], With(Done, OneTeam));

    public Task<Answer<List<TeamBaseInfo>>?> TeamQuery(string userId) =>
        Ask("TeamQuery", "v1/queryTeam", [("TeamQuery userId", userId)], [userId], With(Done, Teams));

    public Task<Answer<List<TeamBaseInfo>>?> TeamSearch(string searchName) =>
        Ask("TeamSearch", "v2/searchTeam", [("TeamSearch searchName", searchName)], [config.PlatformId, searchName], With(Done, Teams));

    // ---- team events

    public Task<Answer<TeamBattle>?> QueryTeamBattleInfo(string userId) =>
        Ask("QueryTeamBattleInfo", "v1/queryTeamBattleInfo", [], [userId], With(Done, Battle));

    public Task<Answer<TeamBattle>?> QueryHistoryTeamBattleInfo(string battleId, string userId) =>
        Ask("QueryHistoryTeamBattleInfo", "v1/queryHistoryTeamBattleInfo", [], [battleId, userId], With(Done, Battle));

    public Task<Answer<TeamTreasure>?> QueryTeamTreasureInfo(string userId) =>
        Ask("QueryTeamTreasureInfo", "v1/queryTeamTreasureInfo", [], [userId], With(Done, Treasure));

    public Task<Answer<TeamTreasure>?> QueryHistoryTeamTreasureInfo(string treasureId, string userId) =>
        Ask("QueryHistoryTeamTreasureInfo", "v1/queryHistoryTeamTreasureInfo", [], [treasureId, userId], With(Done, Treasure));

    public Task<Answer<Nothing>?> CompleteTeamTreasure(string treasureId, string userId) =>
        Ask("CompleteTeamTreasure", "v1/completeTeamTreasure", [], [userId, treasureId], CodeAlone);

    public Task<Answer<UserTeamData>?> QueryUserTeamData(string userId) =>
        Ask("QueryUserTeamData", "v1/queryUserTeamData", [], [userId], With(Done, TeamData));

    // ---- messages, lives and mail

    public Task<Answer<TeamBoard>?> TeamQueryMsg(string userId) =>
        Ask("TeamQueryMsg", "v1/queryTeamMsg", [("TeamQueryMsg userId", userId)], [userId], With(Done, Board));

    public Task<Answer<TeamBoard>?> TeamChat(string userId, string content) =>
        Ask("TeamChat", "v1/chatInTeam", [("TeamChat userId", userId), ("TeamChat content", content)],
            [userId, content], With(Done, Board));

    public Task<Answer<TeamBoard>?> TeamApplyHelps(string userId) =>
        Ask("TeamApplyHelps", "v1/applyHelpInTeam", [("TeamApplyHelps userId", userId)], [userId], With(Done, Board));

    public Task<Answer<Nothing>?> TeamGivingLife(string userId, string teamMsgId) =>
        Ask("TeamGivingLife", "v1/givingLifeInTeam",
            [("TeamGivingLife userId", userId), ("TeamGivingLife teamMsgId", teamMsgId)],
            [userId, teamMsgId], CodeAlone);

    public Task<Answer<List<UserEmail>>?> EmailQuery(string userId) =>
        Ask("EmailQuery", "v2/queryUserEmail", [("query user email userId", userId)],
            [userId, config.Language.ToLowerInvariant()], With(Done, Mails));

    public Task<Answer<Nothing>?> EmailComplete(string userId, string emailId, string data = "") =>
        Ask("UserEmailComplete", "v1/completeUserEmail",
            [("complete user email userId", userId), ("complete user email emailId", emailId)],
            [userId, emailId, OrEmpty(data)], CodeAlone);

    // ---- operations that the game does not use yet

    public Task<Answer<ServerUserInfo>?> UserUidRegister() =>
        Ask("UserRegister", "v1/userRegister", [],
            [Country, config.PlatformId, config.ChannelId, config.Version, config.UserCategory, config.Origin, config.Campaign],
            With(Done, User));

    public Task<Answer<ServerUserInfo>?> UserLogin(string userId) =>
        Ask("UserLogin", "v2/userLogin", [("UserLogin userId", userId)], [userId, config.Version, config.PlatformId], With(Done, User));

    public Task<Answer<ServerUserInfo>?> UserOverrideData(string userId, string data) =>
        Ask("UserOverrideData", "v1/userOverrideData", Together("UserOverrideData userId, userData", userId, data),
            [userId, data, config.PlatformId], With(OtherAccount, User));

    public Task<Answer<Nothing>?> DeleteUser(string userId) =>
        Ask("UserDelete", "v2/deleteUser", [("DeleteUser userId", userId)], [userId, config.PlatformId], CodeAlone);

    /// <param name="configMd5Dict">MD5 of the configurations that the game already has, by category.</param>
    public Task<Answer<LaunchInfo>?> Launch(
        string userId, LaunchKey[] keyList, int[] topCategoryList, Dictionary<int, string> configMd5Dict) =>
        Ask("Launch", "v5/launch", [("launch userId", userId)],
            [
                userId, config.Language, config.PlatformId, config.ChannelId, keyList.Select(static key => (int)key).ToArray(),
                .. keyList.Length > 0 ? (object[])[topCategoryList, Pairs(configMd5Dict)] : [],
            ],
            With(Done, Launched));

    public Task<Answer<List<ConfigInfo>>?> QueryConfigInfo(string userId, Dictionary<int, string> configMd5Dict) =>
        Ask("QueryConfigInfo", "v1/queryConfigInfo", [],
            [config.PlatformId, config.ChannelId, config.Version, userId, config.Language, Pairs(configMd5Dict)],
            With(Done, Configuration));

    public Task<Answer<VersionNotice>?> QueryVersionUpdateInfo(string userId) =>
        Ask("QueryVersionUpdateInfo", "v1/queryVersionUpdateInfo", [],
            [config.PlatformId, config.ChannelId, config.Version, userId, config.Language], With(Done, Notice));

    public Task<Answer<GroupInfo>?> GroupQueryByCode(string userId, long startTime, long endTime, int category, int level) =>
        Ask("GroupQueryByCode", "v3/queryGroupByCode", [],
            [config.PlatformId, userId, startTime, endTime, category, level], With(Done, Group));

    public Task<Answer<List<FameInfo>>?> QueryFameInfo() =>
        Ask("FameInfo", "v1/queryFameInfo", [], [config.PlatformId], With(Done, Fame));

    public Task<Answer<Nothing>?> EmailRead(string userId, string emailId) =>
        Ask("UserEmailRead", "v1/readUserEmail", [("read user email userId", userId), ("read user email emailId", emailId)],
            [userId, emailId], CodeAlone);

    public Task<Answer<Nothing>?> EmailMultiComplete(string userId, string[] emailIdList, string data = "") =>
        Ask("UserEmailMultiComplete", "v1/multiCompleteUserEmail",
            [("complete user email userId", userId), ("complete user emailIdList", string.Concat(emailIdList))],
            [userId, emailIdList, OrEmpty(data)], CodeAlone);

    // ---- helpers

    string Country => config.Country.ToUpperInvariant();

    /// <summary>Required texts that have one common name in the log.</summary>
    static (string Name, string Text)[] Together(string name, params string[] texts) => [.. texts.Select(text => (name, text))];

    static string OrEmpty(string record) => record == "" ? "{}" : record;

    static object[][] Pairs(Dictionary<int, string> map) => [.. map.Select(static pair => new object[] { pair.Key, pair.Value })];
}
