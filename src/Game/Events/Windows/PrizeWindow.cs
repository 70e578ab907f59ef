using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of event windows with a prize. While a prize waits, claiming it is the only way out;
/// otherwise the player can close the window or play.
/// </summary>
public abstract class PrizeWindow : WindowBase
{
    readonly EventManager owner;
    Action? onPlay;

    protected readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonPlay = Button(Green, size: Large);
    /// <summary>Row of buttons, the last one in every layout.</summary>
    protected Node ButtonRow { get; }

    protected PrizeWindow(string title, EventManager owner) : base(title)
    {
        this.owner = owner;
        ButtonRow = Buttons(mButtonClaim, mButtonPlay);
        mButtonClaim.OnTap(OnClaim);
        mButtonPlay.OnTap(() =>
        {
            OnLeft();
            Leave(Next);
        });
    }

    /// <summary>Sets what the play button does. Without this call it just closes the window.</summary>
    public void Setup(Action onPlay)
    {
        this.onPlay = onPlay;
        Refresh();
    }

    /// <summary>True when there is nothing left to win. The play button then just closes the window.</summary>
    protected virtual bool IsDone => false;
    Action? Next => IsDone ? null : onPlay;
    protected virtual string Play => "Play";

    protected virtual bool CanClaim => owner.CanClaimPrize;
    /// <summary>Gives the waiting prize and returns it.</summary>
    protected abstract RewardBundle ClaimPrize();

    /// <summary>Called when the player taps the button for the prize. Some windows first show how a gift opens.</summary>
    protected virtual void OnClaim() => LeaveWithPrize(() =>
    {
        var prize = ClaimPrize();
        OnLeft();
        return prize;
    });

    /// <summary>Shows claimed items over a window that stays open, and then calls an action.</summary>
    protected void ShowPrize(IReadOnlyList<PrizeShowItem> items, int coinsBefore, Action then)
    {
        IsBlocked = true;
        MultiItemGetWindow.Open(items, coinsBefore, () =>
        {
            IsBlocked = false;
            if (Shown) then();
        });
    }

    /// <summary>Called when the player leaves the window or has claimed the prize: the event may end now, and the next one begin.</summary>
    protected virtual void OnLeft() => owner.Renew();

    protected virtual void Leave(Action? then) => Close(then);

    protected override void OnShown() => Refresh();

    protected override void OnHidden() => onPlay = null;

    protected override void Refresh()
    {
        var waits = CanClaim;
        (mButtonClaim.Active, mButtonPlay.Active, mButtonClose.Active) = (waits, !waits, !waits);
        mButtonPlay.Caption.Say(Next == null ? "Continue" : Play);
    }

    /// <summary>False while a prize waits: then neither the close button nor the back key closes the window.</summary>
    protected virtual bool CanClose => mButtonClose.Active;

    protected override void OnClose()
    {
        if (!CanClose) return;
        PlayClick();
        OnLeft();
        Leave(null);
    }
}
