using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>
/// Button that replaces the play button on the home screen for players who have won all levels. Starts the next round. If the player hasn't
/// joined the race, it opens the invitation, and after the end of the race the result.
/// </summary>
public sealed class ClearanceWidget : Node
{
    readonly TextButton mButtonPlay = PlayButton.New();

    public static ClearanceWidget? Instance => RunningGame.Find<ClearanceWidget>();

    static ClearanceManager Event => ClearanceManager.Instance;

    public ClearanceWidget() => Add(mButtonPlay);

    protected override void OnCreated() => mButtonPlay.OnTap(static () =>
    {
        if (Event is { HasGroup: true, IsEnded: false }) PlayLevel.Open(); else ((IHomeEntrySource)Event).OnTapped();
    });

    /// <summary>Checks each second whether the player has joined a race, or a new race has begun.</summary>
    protected override void OnShown() => Every(1, RefreshJoinState);

    void RefreshJoinState()
    {
        if (Event.HasGroup) mButtonPlay.Caption.Localise("Round", Event.Round + 1);
        else mButtonPlay.Caption.Localise("ClearanceTitle");
    }

    public void PlayRoundAdvance() => mButtonPlay.AnimateProgress(RefreshJoinState);
}
