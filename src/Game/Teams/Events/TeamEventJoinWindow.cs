using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

/// <summary>Base of the windows that explain a team event. Players without a team are led to the page on which they can join one.</summary>
public abstract class TeamEventJoinWindow(string title, string picture, TeamEventManager owner) : InvitationWindow(title, picture, owner)
{
    protected override string PlayTextKey => TeamEventManager.HasTeam ? base.PlayTextKey : "Join";

    protected override void OnPlay()
    {
        if (TeamEventManager.HasTeam) base.OnPlay(); else TeamDataManager.SwitchToTeamPage();
    }
}
