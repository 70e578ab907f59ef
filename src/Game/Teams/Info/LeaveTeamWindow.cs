namespace Cubegrove.Game.Teams;

/// <summary>Asks for confirmation before the player leaves the team.</summary>
public sealed partial class LeaveTeamWindow : WindowBase
{
    Action? onConfirm;

    public void SetOnConfirm(Action call) => onConfirm = call;

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonNo.Clicked += OnClose;
        mButtonYes.OnTap(() => Close(onConfirm));
    }
}
