namespace Cubegrove.Game.Teams;

/// <summary>Says once what a team is good for.</summary>
[Draft]
public sealed partial class TeamJoinTipWindow : WindowBase
{
    Action? onJoin;

    public void SetCallbacks(Action onJoin) => this.onJoin = onJoin;

    protected override void OnCreated() => mButtonJoin.Clicked += () =>
    {
        PlayClick();
        Close(onJoin);
    };
}
