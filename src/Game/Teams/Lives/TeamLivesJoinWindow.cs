namespace Cubegrove.Game.Teams;

/// <summary>Explains to players without a team that team mates can send lives.</summary>
public sealed partial class TeamLivesJoinWindow : WindowBase
{
    protected override void OnCreated() => mButtonJoin.OnTap(TeamDataManager.SwitchToTeamPage);

    protected override void OnShown()
    {
        mTextJoinATeam.Localise(TeamDataManager.InvitationKey, TeamDataManager.TeamOpenLevel);
        mButtonJoin.Active = TeamDataManager.AreTeamsOpen;
    }
}
