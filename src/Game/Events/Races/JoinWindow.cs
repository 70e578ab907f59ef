using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of invitations to a race that players join with a button.
/// When the server has found opponents, the window of the race replaces this one.
/// </summary>
public abstract class JoinWindow : InvitationWindow
{
    readonly RaceManager race;
    Action? onJoining;

    protected JoinWindow(string title, string picture, RaceManager race) : base(title, picture, race) => this.race = race;

    protected abstract void ShowRace();
    protected override string PlayTextKey => "Start";

    /// <summary>
    /// Sets an action for the moment when the player taps the button. In that case
    /// the action set with <see cref="WindowBase.SetOnClosed"/> isn't called.
    /// </summary>
    public void SetOnJoining(Action call) => onJoining = call;

    /// <summary>If the race has ended since the player came to the map, lets the next one begin, so that the player can join it.</summary>
    protected override void OnShown()
    {
        if (!race.IsRunning) MapUpkeep.RenewEvents();
        base.OnShown();
    }

    protected override void OnPlay()
    {
        if (!race.IsRunning)
        {
            // it has ended meanwhile; without a server the next one can't begin
            if (VantrelHelper.Instance.IsTimeValid) SimpleInfoTipWindow.Tell("ActivityIsEnd");
            else VantrelHelper.Instance.TellWhyTimeIsInvalid();
            Close();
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
        if (!Shown) return;                                  // the player has closed the window meanwhile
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
