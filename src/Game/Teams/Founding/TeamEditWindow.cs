using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>The captain changes what a team says about itself, and who may join. Its name and emblem stay.</summary>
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

    protected override void OnCreated() => mButtonSave.OnTap(() =>
    {
        if (terms.Check())
            MainGroup_Loading.Await(answer => VantrelHelper.Instance.EditTeam(logo, terms.Description, terms.Status, terms.MinLevel, answer), isSaved => Active &= !isSaved);
    });
}
