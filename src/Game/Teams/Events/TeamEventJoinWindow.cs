using Cubegrove.Game.Events;
namespace Cubegrove.Game.Teams;

/// <summary>Base of windows that say what an event of teams is about. Who is in none is led to where one is found.</summary>
public abstract class TeamEventJoinWindow(string title, string picture, TeamEventManager owner) : InvitationWindow(title, picture, owner)
{
    protected override string Play => TeamEventManager.HasTeam ? base.Play : "Join";

    protected override void OnPlay()
    {
        if (TeamEventManager.HasTeam) base.OnPlay(); else TeamDataManager.LeadToTeams(this);
    }
}
