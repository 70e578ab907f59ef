using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Backend;

/// <summary>Groups of players who are in the same event. Each event has a category of its own.</summary>
partial class VantrelHelper
{
    readonly Dictionary<int, IReadOnlyList<GroupMember>> members = [];

    static Saved<string> GroupId(int category) => new($"Vantrel_GroupId_{category}");

    /// <summary>Empty while the player is in none.</summary>
    public string GetGroupId(int category) => GroupId(category);

    public void LeaveGroup(int category)
    {
        GroupId(category).Value = "";
        members.Remove(category);
    }

    /// <summary>As the server has last sent them, in its order.</summary>
    public IReadOnlyList<GroupMember> GetGroupRankData(int category) => members.GetValueOrDefault(category, []);

    /// <summary>One where all play the event in the same time, by the servers' clock.</summary>
    /// <param name="level">Only those meet who are at the same one, in an event that has some.</param>
    /// <param name="over">Whether the player is in.</param>
    public void JoinGroup(int category, DateTime start, DateTime end, JsonObject introduction, int level = 0, Action<bool>? over = null)
    {
        if (HasLogin) ValidateTime(isRight =>
        {
            if (isRight) Ask(servers => servers.GroupJoin(userId, ToServerTime(start), ToServerTime(end), JsonUtil.Serialize(introduction), category, level), group => Take(category, group), over);
            else over?.Invoke(false);
        });
        else over?.Invoke(false);
    }

    static long ToServerTime(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;

    public void SaveGroupData(int category, JsonObject fields)
    {
        if (HasLogin) Ask(servers => servers.GroupSaveData(userId, GetGroupId(category), JsonUtil.Serialize(fields), category));
    }

    public void QueryGroupMember(int category)
    {
        Log.InEditor($"查询组排行榜, 分类:{category}");
        Ask(servers => servers.GroupQuery(GetGroupId(category), category), group => Take(category, group));
    }

    void Take(int category, GroupInfo? group)
    {
        if (group != null) OnGroupAnswered(category, group.groupId,
            [.. group.memberInfoDict.Select(member => new GroupMember(member.Key, JsonUtil.TryDeserialize<VantrelData>(member.Value) ?? new(), IsMe: member.Key == UserIdMD5))]);
    }

    /// <summary>The answer to a join or a query.</summary>
    public void OnGroupAnswered(int category, string groupId, IReadOnlyList<GroupMember> members)
    {
        GroupId(category).Value = groupId;
        this.members[category] = members;
        foreach (var manager in Managers.All<IPlaysInGroup>())
            if (manager.Category == category) manager.OnGroupLoaded();
    }
}

/// <param name="UserId">An MD5, by which others know the player.</param>
public sealed record GroupMember(string UserId, VantrelData Player, bool IsMe);
