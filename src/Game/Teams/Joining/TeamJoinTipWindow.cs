using Cubegrove.Game.Map;
namespace Cubegrove.Game.Teams;

/// <summary>Says once what a team is good for.</summary>
public sealed partial class TeamJoinTipWindow : WindowBase
{
    Action? onJoin;

    /// <param name="onJoin">The player goes and looks for a team.</param>
    public void SetCallbacks(Action onJoin) => this.onJoin = onJoin;

    protected override void OnCreated() => mButtonJoin.OnTap(() =>
    {
        Active = false;
        MainGroupWindow.Instance?.ShowTeamTab();
        onJoin?.Invoke();
    });
}
