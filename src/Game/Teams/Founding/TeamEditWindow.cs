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

    protected override void OnCreated() => mButtonSave.Clicked += () =>
    {
        PlayClick();
        if (!terms.Check()) return;
        MainGroup_Loading.Instance?.Show();
        VantrelHelper.Instance.EditTeam(logo, terms.Description, terms.Status, terms.MinLevel, isSaved =>
        {
            MainGroup_Loading.Instance?.Hide();
            if (isSaved) Active = false;                     // else it can be tried again
        });
    };
}
