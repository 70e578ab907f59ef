using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>
/// Lets the leader of a team change its description and the conditions for new members. Name and emblem can't be changed.
/// </summary>
public sealed partial class TeamEditWindow : WindowBase
{
    string logo = "";

    public void Setup(Team team)
    {
        logo = team.logo;
        mTeamIcon.Show(logo);
        mText_Name.Show(team.name);
        terms.Show(team.description, team.status, team.minJoinLevel);
    }

    protected override void OnCreated() => mButtonSave.OnTap(Save);

    /// <summary>Saves the changes, and closes the window if the server has accepted them.</summary>
    void Save()
    {
        if (!terms.Check()) return;
        MainGroup_Loading.Await(
            answer => VantrelHelper.Instance.EditTeam(logo, terms.Description, terms.Status, terms.MinLevel, answer),
            isSaved => Active &= !isSaved);
    }
}
