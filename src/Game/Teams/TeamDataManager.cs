using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Teams;

/// <summary>Stores whether the player is in a team. Players without one are invited once to join one.</summary>
public sealed class TeamDataManager : IMapPopUpSource
{
    /// <summary>One-based number of the level from which teams are available.</summary>
    public const int TeamOpenLevel = 20;

    readonly Saved<bool> hasJoinedTeam = new("_KeyHasJoinedTeam_TeamDataManager"), joinTipShown = new("_KeyJoinTeamTip_TeamDataManager");

    public static TeamDataManager Instance => RunningGame.Get<TeamDataManager>();

    public static bool AreTeamsOpen => ProgressManager.Instance.currentLevelIndex >= TeamOpenLevel - 1;

    /// <summary>
    /// Key of the text that tells players without a team how to get lives from one. Its placeholder is for <see cref="TeamOpenLevel"/>.
    /// </summary>
    public static string InvitationKey => AreTeamsOpen ? "JoinATeam" : "TeamOpenLevelDesc";

    public bool HasJoined => hasJoinedTeam;
    /// <summary>Number of team mates who ask for lives and to whom the player has not given one yet.</summary>
    public int OpenRequests => VantrelHelper.Instance.GetTeamMsgList()
        .Count(static message => message is { MsgType: TeamMsgType.Help, IsMe: false, HasHelped: false });
    public bool MayAskForLives => TeamLifeRequestManager.Instance.GetCooldownSecondsLeft() < 1;

    /// <summary>Selected page for players without a team: 0 is the list, 1 the search, 2 the form for a new team.</summary>
    public int UIType { get; set; }

    /// <summary>Opens the team page. Closes all windows that cover it, and prevents others from opening by themselves.</summary>
    public static void SwitchToTeamPage()
    {
        LevelMapLoaded.Instance?.FinishChainStay();
        PanelHelper.HideAll();
        MainGroupWindow.Instance?.ShowTeamTab();
    }

    /// <summary>Called by <see cref="VantrelHelper"/> when the server has told whether the player is in a team.</summary>
    internal void SetHasJoinedTeam(bool value)
    {
        if (hasJoinedTeam && !value) UIType = 0;
        hasJoinedTeam.Value = value;
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps => [new(nameof(TeamJoinTipWindow), ShouldInvite)];

    /// <summary>
    /// Returns true once for players without a team. Players who are in a team at that time won't be invited later either.
    /// </summary>
    bool ShouldInvite()
    {
        if (!AreTeamsOpen || joinTipShown) return false;
        joinTipShown.Value = true;
        return !HasJoined;
    }
}
