using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of event windows with a prize. If the player can claim a prize, the window
/// can't be closed in any other way. Otherwise it has a button to play the next level.
/// </summary>
public abstract class PrizeWindow : WindowBase
{
    readonly EventManager owner;
    Action? onPlay;

    protected readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonPlay = Button(Green, size: Large);
    /// <summary>Buttons to claim the prize or to play. Derived windows put them at the bottom.</summary>
    protected Node ButtonRow { get; }

    protected PrizeWindow(string title, EventManager owner) : base(title)
    {
        this.owner = owner;
        ButtonRow = Buttons(mButtonClaim, mButtonPlay);
        mButtonClaim.OnTap(OnClaim);
        mButtonPlay.OnTap(() => Leave(Next));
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
    /// <summary>Key of the text on the play button while it leads to a level.</summary>
    protected virtual string PlayTextKey => "Play";

    protected bool CanClaim => owner.CanClaimPrize;
    /// <summary>Gives the prize and returns it.</summary>
    protected abstract RewardBundle ClaimPrize();

    /// <summary>Called when the player taps the button to claim the prize.</summary>
    protected virtual void OnClaim() => LeaveWithPrize(ClaimPrize);

    /// <summary>Shows claimed items while this window stays open.</summary>
    /// <param name="then">Called when the player has seen the items.</param>
    protected void ShowPrize(IReadOnlyList<PrizeShowItem> items, int coinsBefore, Action then)
    {
        IsBlocked = true;
        MultiItemGetWindow.Open(items, coinsBefore, () =>
        {
            IsBlocked = false;
            if (Shown) then();
        });
    }

    protected virtual void Leave(Action? then) => Close(then);

    protected override void OnShown() => Refresh();

    protected override void OnHidden() => onPlay = null;

    protected override void Refresh()
    {
        var canClaim = CanClaim;
        (mButtonClaim.Active, mButtonPlay.Active, mButtonClose.Active) = (canClaim, !canClaim, !canClaim);
        mButtonPlay.Caption.Localise(Next == null ? "Continue" : PlayTextKey);
    }

    /// <summary>False while a prize can be claimed: neither the close button nor the back key closes the window.</summary>
    protected virtual bool CanClose => mButtonClose.Active;

    protected override void OnClose()
    {
        if (!CanClose) return;
        PlayClick();
        Leave(null);
    }
}
