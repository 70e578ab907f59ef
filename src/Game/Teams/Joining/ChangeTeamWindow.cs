using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Asks a player who is in a team already and wants to join another one.</summary>
public sealed partial class ChangeTeamWindow : WindowBase
{
    Action? onConfirm;

    public void Setup(Team destTeam, Action onConfirm)
    {
        this.onConfirm = onConfirm;
        mCurIcon.Show(VantrelHelper.Instance.TeamLogo);
        mTextCurTeamName.Show(VantrelHelper.Instance.TeamName);
        mDestIcon.Show(destTeam.logo);
        mTextDestTeamName.Show(destTeam.name);
    }

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonNo.Clicked += OnClose;
        mButtonYes.OnTap(() => Close(onConfirm));
    }
}
