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

    /// <summary>The answer to a join or a query.</summary>
    public void OnGroupAnswered(int category, string groupId, IReadOnlyList<GroupMember> members)
    {
        GroupId(category).Value = groupId;
        this.members[category] = members;
        foreach (var manager in Managers.All<IPlaysInGroup>())
            if (manager.Category == category) manager.OnGroupLoaded();
    }
}

public sealed record GroupMember(string UserId, VantrelData Player, bool IsMe);
