using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Teams;

/// <summary>Whether the player is in a team, and what waits for the player there.</summary>
public sealed class TeamDataManager : ITeam
{
    readonly Saved<bool> hasJoinedTeam = new("_KeyHasJoinedTeam_TeamDataManager");

    public static TeamDataManager Instance => RunningGame.Get<TeamDataManager>();

    public bool HasJoined => hasJoinedTeam;
    public int OpenRequests => VantrelHelper.Instance.GetTeamMsgList().Count(static message => message is { MsgType: TeamMsgType.Help, IsMe: false, HasHelped: false });
    public bool MayAskForLives => TeamLifeRequestManager.Instance.GetCooldownSecondsLeft() < 1;

    /// <summary>Only the servers know; <see cref="VantrelHelper"/> hears it from them.</summary>
    internal void SetHasJoinedTeam(bool value) => hasJoinedTeam.Value = value;
}
