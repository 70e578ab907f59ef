using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rankings;

/// <summary>Base of windows that show a contest for stars. The player's own clock counts there, but a prize waits for the newest ranking.</summary>
public abstract class StarContestWindow : RaceWindow
{
    /// <summary>In seconds: then the ranking counts that is known here.</summary>
    const float Patience = 5;

    readonly StarContestManager contest;
    readonly Node mPlayGroup;
    readonly TextButton mButtonPlay;
    Action? onPlay;

    protected StarContestWindow(string title, StarContestManager contest, Node? above = null) : this(title, contest, above, Buttons(Button(Green, size: Large))) { }

    StarContestWindow(string title, StarContestManager contest, Node? above, Node below) : base(title, contest, above, below) =>
        (this.contest, mPlayGroup, mButtonPlay) = (contest, below, (TextButton)below.Children[0]);

    /// <summary>By an opener who has something to play. Without it the button just closes the window.</summary>
    public void Setup(Action onPlay)
    {
        this.onPlay = onPlay;
        Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        mButtonPlay.Clicked += () =>
        {
            PlayClick();
            OnLeft();
            Close(onPlay);
        };
    }

    protected override void ConfirmTime()
    {
        contest.Query();
        Run(Await());

        IEnumerator<Wait> Await()
        {
            var end = Clock.Time + Patience;
            yield return Wait.Until(() => !StarRankingDataManager.Instance.IsAwaited || Clock.Time > end);
            OnTimeValidated(true);
        }
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        onPlay = null;
    }

    protected override void Refresh()
    {
        contest.LoadRankList();
        base.Refresh();
        mPlayGroup.Active = mButtonClose.Active;
        mButtonPlay.Caption.Say(onPlay == null ? "Continue" : "Play");
    }

    protected override void OnLeft() => contest.Renew();
}
