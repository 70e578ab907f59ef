using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>Stands on the home screen in place of the play button: the next round, or the way into the event.</summary>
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
        Event.RankingChanged += RefreshJoinState;            // somebody has joined
        RefreshJoinState();
    }

    protected override void OnHidden() => Event.RankingChanged -= RefreshJoinState;

    void RefreshJoinState()
    {
        if (Event.HasGroup) mButtonPlay.Caption.Say("Round", Event.Round + 1);
        else mButtonPlay.Caption.Say("ClearanceTitle");
    }

    public void PlayRoundAdvance() => mButtonPlay.GoOn(RefreshJoinState);
}
