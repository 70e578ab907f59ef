using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Teams;

/// <summary>Asks for confirmation before a member of one team joins another one.</summary>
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
