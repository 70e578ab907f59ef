using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>Groups of players who are in the same event. Each event has a category of its own.</summary>
partial class VantrelHelper
{
    /// <summary>What members tell, by their MD5s: that and this in turn, a line for each.</summary>
    readonly Dictionary<int, Cache<OrderedDictionary<string, string>>> groupCaches = [];
    readonly Dictionary<int, IReadOnlyList<GroupMember>> groups = [];

    readonly Dictionary<int, Saved<string>> groupIds = [];

    Saved<string> GroupId(int category) => groupIds.TryGetValue(category, out var id) ? id : groupIds[category] = new($"Vantrel_GroupId_{category}");

    /// <summary>Empty while the player is in none.</summary>
    public string GetGroupId(int category) => GroupId(category);

    public void LeaveGroup(int category)
    {
        if (GetGroupId(category) == "") return;
        GroupId(category).Value = "";
        GroupCache(category).Value = [];
        groups.Remove(category);
    }

    /// <summary>As the server has last sent them, in its order.</summary>
    public IReadOnlyList<GroupMember> GetGroupRankData(int category) =>
        groups.TryGetValue(category, out var members) ? members : groups[category] = [.. GroupCache(category).Value.Select(member => Read(member.Key, member.Value))];

    /// <summary>One where all play the event in the same time, by the servers' clock.</summary>
    /// <param name="level">Only those meet who are at the same one.</param>
    /// <param name="answer">Whether the player is in. Without it a short tip says when no server has answered.</param>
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
            if (isRight) Ask(servers => servers.GroupJoin(userId, ToServerTime(start), ToServerTime(end), text, category, level), group => Take(category, group), answer);
            else answer(false);
        });
    }

    public void SaveGroupData(int category, JsonObject fields, Action<bool>? answer = null)
    {
        if (TestUserManager.Instance.EnableSaveData) Ask(servers => servers.GroupSaveData(userId, GetGroupId(category), JsonUtil.Serialize(fields), category), over: answer);
        else answer?.Invoke(false);
    }

    /// <param name="answer">Without it a short tip says when there was none.</param>
    public void QueryGroupMember(int category, Action<bool>? answer = null)
    {
        Log.InEditor($"查询组排行榜, 分类:{category}");
        var id = GetGroupId(category);
        if (id == "")                                                          // the event is over, or the player still on the way into it
        {
            answer?.Invoke(false);
            return;
        }
        Ask(servers => servers.GroupQuery(id, category), group =>
        {
            if (id == GetGroupId(category)) Take(category, group);             // else it speaks of an event that is over
        }, answer ?? TellOfFailure, needsLogin: false);
    }

    static void TellOfFailure(bool isDone)
    {
        if (!isDone) SimpleInfoTipWindow.Tell("NoInternetPop");
    }

    void Take(int category, GroupInfo? group)
    {
        if (group == null) return;
        GroupCache(category).Value = group.memberInfoDict;
        OnGroupAnswered(category, group.groupId, [.. group.memberInfoDict.Select(member => Read(member.Key, member.Value))]);
    }

    GroupMember Read(string userId, string data) => new(userId, ReadPlayer(data), IsMe: userId == UserIdMD5);

    /// <summary>Who can't be read is somebody without a name.</summary>
    static VantrelData ReadPlayer(string data) => data == "" ? new() : JsonUtil.TryDeserialize<VantrelData>(data) ?? new();

    Cache<OrderedDictionary<string, string>> GroupCache(int category) =>
        groupCaches.TryGetValue(category, out var cache) ? cache : groupCaches[category] = new($"GroupCache_{category}",
            static text => new(text.Split('\n').Chunk(2).Where(static lines => lines.Length == 2).DistinctBy(static lines => lines[0]).Select(static lines => KeyValuePair.Create(lines[0], lines[1]))),
            static members => string.Concat(members.Select(static member => $"{member.Key}\n{member.Value.ReplaceLineEndings("")}\n")));

    /// <summary>The answer to a join or a query.</summary>
    public void OnGroupAnswered(int category, string groupId, IReadOnlyList<GroupMember> members)
    {
        GroupId(category).Value = groupId;
        groups[category] = members;
        foreach (var manager in Managers.All<IPlaysInGroup>())
            if (manager.Category == category) manager.OnGroupLoaded();
    }
}

/// <summary>A player among others.</summary>
/// <param name="UserId">An MD5, by which others know the player.</param>
public sealed record GroupMember(string UserId, VantrelData Player, bool IsMe);
