using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>
/// Button that replaces the play button on the home screen for players who have won all levels. Shows the next round, or the name of the
/// race to players who haven't joined it.
/// </summary>
public sealed class ClearanceWidget : Node
{
    readonly TextButton mButtonPlay = PlayButton.New();

    public static ClearanceWidget? Instance => RunningGame.Find<ClearanceWidget>();

    static ClearanceManager Event => ClearanceManager.Instance;

    public ClearanceWidget() => Add(mButtonPlay);

    protected override void OnCreated() => mButtonPlay.OnTap(PlayLevel.Open);

    /// <summary>Checks each second whether the player has joined a race, or a new race has begun.</summary>
    protected override void OnShown() => Every(1, RefreshJoinState);

    void RefreshJoinState()
    {
        if (Event.HasGroup) mButtonPlay.Caption.Localise("Round", Event.Round + 1);
        else mButtonPlay.Caption.Localise("ClearanceTitle");
    }

    public void PlayRoundAdvance() => mButtonPlay.AnimateProgress(RefreshJoinState);
}
