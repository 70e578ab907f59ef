namespace Cubegrove.Game.Teams;

/// <summary>Explains the advantages of a team. Opens once by itself.</summary>
public sealed partial class TeamJoinTipWindow : WindowBase
{
    protected override void OnCreated() => mButtonJoin.OnTap(TeamDataManager.SwitchToTeamPage);
}
