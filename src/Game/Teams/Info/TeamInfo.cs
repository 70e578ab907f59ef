using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Team as described by the server. The members are sorted by their progress, the best one first.</summary>
public sealed class TeamInfo(Team team)
{
    static string Own => VantrelHelper.Instance.UserIdMD5;

    public Team Team => team;

    /// <summary>Members with the number of lives that they gave this week as score.</summary>
    public IReadOnlyList<Ranked> Members { get; } =
    [
        .. team.memberDictionary.Select(Read)
            .OrderByDescending(static member => member.Player.CurLevel)
            .Select(static (member, place) => new Ranked(place, member, member.Player.weeklyHelps)),
    ];

    static GroupMember Read(KeyValuePair<string, string> entry) =>
        new(entry.Key, JsonUtil.TryDeserialize<VantrelData>(entry.Value) ?? new(), entry.Key == Own);

    public bool IsMyTeam => team.memberDictionary.ContainsKey(Own);
    public bool PlayerIsLeader => team.leaderId == Own;
    public bool IsLeader(Ranked member) => team.leaderId == member.Member.UserId;
}
