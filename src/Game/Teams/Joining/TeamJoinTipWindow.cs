namespace Cubegrove.Game.Teams;

/// <summary>Says once what a team is good for.</summary>
public sealed partial class TeamJoinTipWindow : WindowBase
{
    protected override void OnCreated() => mButtonJoin.OnTap(() => TeamDataManager.LeadToTeams(this));
}
