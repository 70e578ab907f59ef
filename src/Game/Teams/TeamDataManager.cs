using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Whether the player is in a team, and what waits for the player there. Who is in none is invited once.</summary>
public sealed class TeamDataManager : IOpensOnMap
{
    /// <summary>Teams open at this level, as players count them.</summary>
    public const int TeamOpenLevel = 20;

    readonly Saved<bool> hasJoinedTeam = new("_KeyHasJoinedTeam_TeamDataManager"), joinTipShown = new("_KeyJoinTeamTip_TeamDataManager");

    public static TeamDataManager Instance => RunningGame.Get<TeamDataManager>();

    public static bool AreTeamsOpen => ProgressManager.Instance.currentLevelIndex >= TeamOpenLevel - 1;

    public bool HasJoined => hasJoinedTeam;
    public int OpenRequests => VantrelHelper.Instance.GetTeamMsgList().Count(static message => message is { MsgType: TeamMsgType.Help, IsMe: false, HasHelped: false });
    public bool MayAskForLives => TeamLifeRequestManager.Instance.GetCooldownSecondsLeft() < 1;

    /// <summary>Where a player without a team looks for one: 0 is the list, 1 the search, 2 the form for a new team.</summary>
    public int UIType { get; set; }

    /// <summary>Out of a window that may have opened by itself: no other one comes in the way.</summary>
    public static void LeadToTeams(WindowBase from)
    {
        LevelMapLoaded.Instance?.FinishChainStay();
        from.Active = false;
        MainGroupWindow.Instance?.ShowTeamTab();
    }

    /// <summary>Only the servers know; <see cref="VantrelHelper"/> hears it from them.</summary>
    internal void SetHasJoinedTeam(bool value)
    {
        if (hasJoinedTeam && !value) UIType = 0;
        hasJoinedTeam.Value = value;
    }

    IEnumerable<Occasion> IOpensOnMap.Occasions => [new(nameof(TeamJoinTipWindow), ShouldInvite)];

    /// <summary>Who is in a team by then needs no invitation later either.</summary>
    bool ShouldInvite()
    {
        if (!AreTeamsOpen || joinTipShown) return false;
        joinTipShown.Value = true;
        return !HasJoined;
    }
}
