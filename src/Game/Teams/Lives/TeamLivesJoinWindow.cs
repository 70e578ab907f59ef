namespace Cubegrove.Game.Teams;

/// <summary>Where lives come from for those who are in a team.</summary>
public sealed partial class TeamLivesJoinWindow : WindowBase
{
    protected override void OnCreated() => mButtonJoin.OnTap(() => TeamDataManager.LeadToTeams(this));
}
