using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>Base of windows of an event whose prize may wait. Then taking it is the only way out; else one leaves, or plays on.</summary>
public abstract class PrizeWindow : WindowBase
{
    readonly EventManager owner;
    Action? onPlay;

    protected readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large), mButtonPlay = Button(Green, size: Large);
    /// <summary>The last row of every layout.</summary>
    protected Node WaysOut { get; }

    protected PrizeWindow(string title, EventManager owner) : base(title)
    {
        this.owner = owner;
        WaysOut = Buttons(mButtonClaim, mButtonPlay);
        mButtonClaim.OnTap(OnClaim);
        mButtonPlay.OnTap(() =>
        {
            OnLeft();
            Leave(Next);
        });
    }

    /// <summary>By every opener who has something to play. Without it the button just closes the window.</summary>
    public void Setup(Action onPlay)
    {
        this.onPlay = onPlay;
        Refresh();
    }

    /// <summary>There is nothing left to play for: then the button just closes the window.</summary>
    protected virtual bool IsDone => false;
    Action? Next => IsDone ? null : onPlay;
    protected virtual string Play => "Play";

    protected virtual bool CanClaim => owner.CanClaimPrize;
    /// <summary>Gives the prize that waits.</summary>
    protected abstract RewardBundle ClaimPrize();

    /// <summary>Some show first how a present opens.</summary>
    protected virtual void OnClaim() => LeaveWithPrize(() =>
    {
        var prize = ClaimPrize();
        OnLeft();
        return prize;
    });

    /// <summary>For windows that stay. What was claimed is shown over them; then they go on.</summary>
    protected void ShowPrize(IReadOnlyList<PrizeShowItem> items, int coinsBefore, Action then)
    {
        IsBlocked = true;
        MultiItemGetWindow.Open(items, coinsBefore, () =>
        {
            IsBlocked = false;
            if (Shown) then();
        });
    }

    /// <summary>Called when the window was left with the prize: the event may end now, and the next one begin.</summary>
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

    /// <summary>A prize is not left behind, neither by the button nor by the back key.</summary>
    protected virtual bool MayLeave => mButtonClose.Active;

    protected override void OnClose()
    {
        if (!MayLeave) return;
        PlayClick();
        OnLeft();
        Leave(null);
    }
}
