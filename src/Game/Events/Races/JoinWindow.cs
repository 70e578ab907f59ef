namespace Cubegrove.Game.Events;

/// <summary>Base of invitations to a race that is joined by a tap. When a server has found others to race against, the race takes its place.</summary>
public abstract class JoinWindow : InvitationWindow
{
    readonly RaceManager race;
    Action? onJoining;

    protected JoinWindow(string title, string picture, RaceManager race) : base(title, picture, race) => this.race = race;

    protected abstract void ShowRace();
    protected override string Play => "Start";

    /// <summary>By an opener who had something else in mind for the player. Then it doesn't matter to him any more when the window closes.</summary>
    public void SetOnJoining(Action call) => onJoining = call;

    protected override void OnPlay()
    {
        if (!race.IsRunning)
        {
            Close();                                         // it was open for too long
            return;
        }
        IsWaiting = true;
        TakeOnClosed();
        var call = onJoining;
        onJoining = null;
        call?.Invoke();
        race.Join(OnAnswer);
    }

    void OnAnswer(bool isIn)
    {
        if (!Shown) return;                                  // the player didn't want to wait
        if (isIn)
        {
            Active = false;
            ShowRace();
        }
        else if (IsWaiting) OnFailed();
    }

    protected virtual void OnFailed() => Close();

    protected override void OnHidden()
    {
        base.OnHidden();
        onJoining = null;
    }
}
