using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Groups in which players compete in an event, such as the cup race. Each event has a category of its own on the servers.
/// </summary>
partial class VantrelHelper
{
    /// <summary>
    /// Data of the group members by the MD5 hashes of their ids, for each category. In the files, each hash is on a line of its
    /// own, and the data on the next one.
    /// </summary>
    readonly Dictionary<int, Cache<OrderedDictionary<string, string>>> groupCaches = [];
    readonly Dictionary<int, IReadOnlyList<GroupMember>> groups = [];

    readonly Dictionary<int, Saved<string>> groupIds = [];

    Saved<string> GroupId(int category) =>
        groupIds.TryGetValue(category, out var id) ? id : groupIds[category] = new($"Vantrel_GroupId_{category}");

    /// <summary>Returns the id of the player's group, or an empty text if the player is in none.</summary>
    public string GetGroupId(int category) => GroupId(category);

    public void LeaveGroup(int category)
    {
        if (GetGroupId(category) == "") return;
        GroupId(category).Value = "";
        GroupCache(category).Value = [];
        groups.Remove(category);
    }

    /// <summary>Returns the members of the player's group in the order in which the server sent them.</summary>
    public IReadOnlyList<GroupMember> GetGroupRankData(int category) =>
        groups.TryGetValue(category, out var members)
            ? members
            : groups[category] = [.. GroupCache(category).Value.Select(member => Read(member.Key, member.Value))];

    /// <summary>
    /// Joins a group whose members play the event in the same period. Fails if the device's clock is wrong, because the period
    /// would be wrong, too.
    /// </summary>
    /// <param name="level">Stage of the event. Players at different stages are never in the same group.</param>
    /// <param name="onDone">Called with true if the player has joined a group. If null, a message is shown after a failure.</param>
    public void JoinGroup(int category, DateTime start, DateTime end, JsonObject introduction, int level = 0, Action<bool>? onDone = null)
    {
        if (!HasLogin || !TestUserManager.Instance.EnableSaveData)
        {
            onDone?.Invoke(false);
            return;
        }
        onDone ??= isIn =>
        {
            if (!isIn) TellWhyTimeIsInvalid();
        };
        var text = JsonUtil.Serialize(introduction);
        Log.InEditor($"加入小组，分类:{category} 级别:{level} 数据:{text}");
        ValidateTime(isRight =>
        {
            if (!isRight)
            {
                onDone(false);
                return;
            }
            Ask(
                servers => servers.GroupJoin(userId, ToServerTime(start), ToServerTime(end), text, category, level),
                group => Take(category, group),
                onDone);
        });
    }

    public void SaveGroupData(int category, JsonObject fields, Action<bool>? onDone = null)
    {
        if (!TestUserManager.Instance.EnableSaveData)
        {
            onDone?.Invoke(false);
            return;
        }
        Ask(servers => servers.GroupSaveData(userId, GetGroupId(category), JsonUtil.Serialize(fields), category), onDone: onDone);
    }

    /// <summary>
    /// Sends the player's score to the group. When the server has confirmed it, requests the scores of all members, which then
    /// include it.
    /// </summary>
    /// <param name="requestsScores">False to send only the player's score.</param>
    public void SyncGroup(IGroupEvent manager, bool requestsScores = true)
    {
        var isEnded = manager.IsEnded;
        SaveGroupData(manager.Category, manager.BuildScoreFields(), isSaved =>
        {
            if (!requestsScores) return;
            // if the device's clock is wrong, the event only seems to have ended
            if (isEnded && isSaved) ValidateTime(isRight => QueryGroupMember(manager.Category, isFinal: isRight));
            else QueryGroupMember(manager.Category);
        });
    }

    /// <param name="onDone">Called with true after an answer. If null, a message is shown when no server answers.</param>
    /// <param name="isFinal">True if the event has ended and the server has the player's last score.</param>
    public void QueryGroupMember(int category, Action<bool>? onDone = null, bool isFinal = false)
    {
        Log.InEditor($"查询组排行榜, 分类:{category}");
        var id = GetGroupId(category);
        if (id == "")                                        // the event has ended, or the player has not joined a group yet
        {
            onDone?.Invoke(false);
            return;
        }
        Ask(servers => servers.GroupQuery(id, category), group =>
        {
            // a late answer may belong to an event that has ended in the meantime
            if (id == GetGroupId(category)) Take(category, group, isFinal);
        }, onDone ?? WarnIfFailed, needsLogin: false);
    }

    static void WarnIfFailed(bool isDone)
    {
        if (!isDone) ShowNoConnection();
    }

    static void ShowNoConnection() => SimpleInfoTipWindow.Tell("NoInternetPop");

    void Take(int category, GroupInfo? group, bool isFinal = false)
    {
        if (group == null) return;
        GroupCache(category).Value = group.memberInfoDict;
        OnGroupAnswered(category, group.groupId, [.. group.memberInfoDict.Select(member => Read(member.Key, member.Value))], isFinal);
    }

    GroupMember Read(string userId, string data) => new(userId, ReadPlayer(data), IsMe: userId == UserIdMD5);

    /// <summary>Reads the data of a player. Damaged data results in a player without a name.</summary>
    static VantrelData ReadPlayer(string data) => data == "" ? new() : JsonUtil.TryDeserialize<VantrelData>(data) ?? new();

    Cache<OrderedDictionary<string, string>> GroupCache(int category) =>
        groupCaches.TryGetValue(category, out var cache)
            ? cache
            : groupCaches[category] = new($"GroupCache_{category}", ReadMembers, WriteMembers);

    static OrderedDictionary<string, string> ReadMembers(string text)
    {
        var members = text.Split('\n').Chunk(2).Where(static lines => lines.Length == 2).DistinctBy(static lines => lines[0]);
        return new(members.Select(static lines => KeyValuePair.Create(lines[0], lines[1])));
    }

    static string WriteMembers(OrderedDictionary<string, string> members) =>
        string.Concat(members.Select(static member => $"{member.Key}\n{member.Value.ReplaceLineEndings("")}\n"));

    /// <summary>Called with the answer to a request to join a group or to list its members.</summary>
    public void OnGroupAnswered(int category, string groupId, IReadOnlyList<GroupMember> members, bool isFinal)
    {
        GroupId(category).Value = groupId;
        groups[category] = members;
        foreach (var manager in Managers.All<IGroupEvent>())
            if (manager.Category == category) manager.OnGroupLoaded(isFinal);
    }
}

/// <summary>Player in a group, team or ranking.</summary>
/// <param name="UserId">MD5 hash of the player's id, which identifies the player for others.</param>
public sealed record GroupMember(string UserId, VantrelData Player, bool IsMe);
