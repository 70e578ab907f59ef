namespace Cubegrove.Game.Teams;

/// <summary>Explains to players without a team that team mates can send lives.</summary>
public sealed partial class TeamLivesJoinWindow : WindowBase
{
    protected override void OnCreated() => mButtonJoin.OnTap(TeamDataManager.SwitchToTeamPage);
}
