using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Base of windows in which the player draws a random prize, with a wheel or a running light. The prize is drawn, paid for and granted in
/// one step before the animation begins, so nothing is lost if the program ends during the animation.
/// </summary>
public abstract class LuckWindow(string title) : WindowBase(title)
{
    const float DimmedLight = .45f;
    /// <summary>Seconds between the end of the animation and the reward pop-up, so that the player sees the drawn prize.</summary>
    const float SecondsBeforePopUp = 1;

    /// <summary>True during a draw. Until the player has seen the prize, no other draw can begin, and the window can't be closed.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The buttons that begin a draw. They are disabled and darkened during a draw.</summary>
    protected abstract Node DrawButtons { get; }
    /// <summary>The buttons that open other windows. They are disabled during a draw.</summary>
    protected abstract IEnumerable<Node> ExitButtons { get; }

    /// <summary>Plays the animation of the draw, which ends at the given prize.</summary>
    protected abstract IEnumerator<Wait> Play(int place);
    /// <summary>Plays the animation of the prize at which the draw has ended.</summary>
    protected abstract void Celebrate(int place);

    /// <summary>Makes a button draw a prize for coins. If the player has too few, it opens the shop.</summary>
    protected void DrawsForCoins(CoinButton button, int price, Func<Drawn?> draw, string? shopCode = null)
    {
        button.Price.Show(price);
        button.OnTap(() =>
        {
            if (draw() is { } drawn) StartSpin(drawn); else PurchaseContextBuilder.OpenShop(Name, shopCode);
        });
    }

    protected void DrawsForVideo(Button button, VideoOffer video, Func<Drawn> draw)
    {
        Attach(video).Rewarded += () => StartSpin(draw());
        button.OnTap(video.Watch);
    }

    protected void StartSpin(Drawn drawn)
    {
        if (IsPlaying)
        {
            Open(drawn, then: null);                         // the video ended during another draw: show only its prize
            return;
        }
        SetPlaying(true);
        Run(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.For(Play(drawn.Place));
            Celebrate(drawn.Place);
            yield return Wait.Seconds(SecondsBeforePopUp);
            Open(drawn, OnPrizeSeen);
        }
    }

    static void Open(Drawn drawn, Action? then) => MultiItemGetWindow.Open([drawn.Prize.ToItem(drawn.Place)], drawn.CoinsBefore, then);

    /// <summary>Called when the reward pop-up was closed and the coins have arrived.</summary>
    protected virtual void OnPrizeSeen()
    {
        SetPlaying(false);
        Refresh();
        var pop = new Sequence(mButtonClose);
        foreach (var scale in (ReadOnlySpan<float>)[1.1f, .9f, 1.05f, .98f, 1])
            pop.Append(mButtonClose.ScaleTo(scale, .1f).Ease(Ease.OutSine));
    }

    void SetPlaying(bool plays)
    {
        (IsPlaying, mButtonClose.Active) = (plays, !plays);
        (DrawButtons.IgnoresTaps, DrawButtons.Light) = (plays, plays ? DimmedLight : 1);
        foreach (var way in ExitButtons) way.IgnoresTaps = plays;
    }

    protected override void OnClose()
    {
        if (!IsPlaying) base.OnClose();
    }

    /// <summary>
    /// Ends a draw whose window was hidden from outside. Updates the coin counters, because the reward pop-up won't do that.
    /// </summary>
    protected override void OnHidden()
    {
        if (!IsPlaying) return;
        SetPlaying(false);
        PlayerDataManager.Instance.NotifyGoldChanged(PlayerDataManager.Instance.inventory.gold);
    }
}
