using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>Groups of players who take part in the same event. Each event has a category of its own.</summary>
partial class VantrelHelper
{
    /// <summary>
    /// Data of the group members by the MD5 hashes of their ids, for each category. The files contain hashes and data on
    /// alternating lines.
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

    /// <summary>Returns the members of the player's group in the order of the server.</summary>
    public IReadOnlyList<GroupMember> GetGroupRankData(int category) =>
        groups.TryGetValue(category, out var members)
            ? members
            : groups[category] = [.. GroupCache(category).Value.Select(member => Read(member.Key, member.Value))];

    /// <summary>Joins a group whose members play the event in the same period. The server first checks the clock of the device.</summary>
    /// <param name="level">Level of the group. Players with different levels never meet.</param>
    /// <param name="answer">Called with true if the player has joined a group. If null, a message is shown when no server answers.</param>
    public void JoinGroup(int category, DateTime start, DateTime end, JsonObject introduction, int level = 0, Action<bool>? answer = null)
    {
        if (!HasLogin || !TestUserManager.Instance.EnableSaveData)
        {
            answer?.Invoke(false);
            return;
        }
        answer ??= TellOfFailure;
        var text = JsonUtil.Serialize(introduction);
        Log.InEditor($"加入小组，分类:{category} 级别:{level} 数据:{text}");
        ValidateTime(isRight =>
        {
            if (!isRight)
            {
                answer(false);
                return;
            }
            Ask(
                servers => servers.GroupJoin(userId, ToServerTime(start), ToServerTime(end), text, category, level),
                group => Take(category, group),
                answer);
        });
    }

    public void SaveGroupData(int category, JsonObject fields, Action<bool>? answer = null)
    {
        if (!TestUserManager.Instance.EnableSaveData)
        {
            answer?.Invoke(false);
            return;
        }
        Ask(servers => servers.GroupSaveData(userId, GetGroupId(category), JsonUtil.Serialize(fields), category), over: answer);
    }

    /// <summary>
    /// Sends the player's score to the group, and then requests the scores of its members. The request waits for the answer, because it
    /// could overtake the score.
    /// </summary>
    /// <param name="queries">False if the scores of the members are requested later.</param>
    public void SyncGroup(IGroupEvent manager, bool queries = true)
    {
        var isEnded = manager.IsEnded;
        SaveGroupData(manager.Category, manager.BuildScoreFields(), isSaved =>
        {
            if (queries) QueryGroupMember(manager.Category, isFinal: isEnded && isSaved);
        });
    }

    /// <param name="answer">Called with true after an answer. If null, a message is shown when no server answers.</param>
    /// <param name="isFinal">True if the event has ended and the server has the player's last score.</param>
    public void QueryGroupMember(int category, Action<bool>? answer = null, bool isFinal = false)
    {
        Log.InEditor($"查询组排行榜, 分类:{category}");
        var id = GetGroupId(category);
        if (id == "")                                        // the event has ended, or the player hasn't joined a group yet
        {
            answer?.Invoke(false);
            return;
        }
        Ask(servers => servers.GroupQuery(id, category), group =>
        {
            if (id == GetGroupId(category)) Take(category, group, isFinal);    // otherwise the answer belongs to an event that has ended
        }, answer ?? TellOfFailure, needsLogin: false);
    }

    static void TellOfFailure(bool isDone)
    {
        if (!isDone) SimpleInfoTipWindow.Tell("NoInternetPop");
    }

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
