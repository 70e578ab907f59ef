using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>A team as a server has described it, with its members as players: those who got furthest come first.</summary>
public sealed class TeamInfo(Team team)
{
    static string Own => VantrelHelper.Instance.UserIdMD5;

    public Team Team => team;

    /// <summary>Each with the lives given this week.</summary>
    public IReadOnlyList<Ranked> Members { get; } =
    [
        .. team.memberDictionary.Select(static entry => new GroupMember(entry.Key, JsonUtil.TryDeserialize<VantrelData>(entry.Value) ?? new(), entry.Key == Own))
            .OrderByDescending(static member => member.Player.CurLevel).Select(static (member, place) => new Ranked(place, member, member.Player.weeklyHelps)),
    ];

    public bool IsMyTeam => team.memberDictionary.ContainsKey(Own);
    public bool PlayerIsLeader => team.leaderId == Own;
    public bool IsLeader(Ranked member) => team.leaderId == member.Member.UserId;
}
