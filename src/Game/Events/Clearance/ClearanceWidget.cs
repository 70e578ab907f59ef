using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Replaces the play button on the home screen. Starts the next round, or opens the invitation to join the race.</summary>
public sealed class ClearanceWidget : Node
{
    readonly TextButton mButtonPlay = PlayButton.New();

    public static ClearanceWidget? Instance => RunningGame.Find<ClearanceWidget>();

    static ClearanceManager Event => ClearanceManager.Instance;

    public ClearanceWidget() => Add(mButtonPlay);

    protected override void OnCreated() => mButtonPlay.OnTap(static () =>
    {
        if (Event.HasGroup) PlayLevel.Open(); else PanelHelper.ShowPanel<ClearanceStartWindow>();
    });

    protected override void OnShown()
    {
        Event.RankingChanged += RefreshJoinState;            // raised also when the player has joined
        RefreshJoinState();
    }

    protected override void OnHidden() => Event.RankingChanged -= RefreshJoinState;

    void RefreshJoinState()
    {
        if (Event.HasGroup) mButtonPlay.Caption.Say("Round", Event.Round + 1);
        else mButtonPlay.Caption.Say("ClearanceTitle");
    }

    public void PlayRoundAdvance() => mButtonPlay.AnimateProgress(RefreshJoinState);
}
