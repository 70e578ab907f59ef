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

    /// <summary>True during a draw, until the player has closed the reward pop-up. Meanwhile, the window can't be closed.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Node with the buttons that begin a draw. They are disabled and darkened during a draw.</summary>
    protected abstract Node SpinButtons { get; }
    /// <summary>Buttons that open other windows, such as the shop. They are disabled during a draw.</summary>
    protected abstract IEnumerable<Node> NavigationButtons { get; }

    /// <summary>Plays the animation of the draw, which ends at the given prize.</summary>
    protected abstract IEnumerator<Wait> Play(int place);
    /// <summary>Plays the animation of the prize at which the draw has ended.</summary>
    protected abstract void Celebrate(int place);

    /// <summary>Makes a button draw a prize for coins. If the player has too few, the button opens the shop instead.</summary>
    /// <param name="shopCode">Identifies this window in reports about purchases.</param>
    protected void SetUpCoinButton(CoinButton button, int price, Func<DrawResult?> draw, string? shopCode = null)
    {
        button.Price.Show(price);
        button.OnTap(() =>
        {
            if (draw() is { } drawn) StartSpin(drawn); else PurchaseContextBuilder.OpenShop(Name, shopCode);
        });
    }

    /// <summary>Makes a button draw a prize for watching a video.</summary>
    protected void SetUpVideoButton(Button button, VideoOffer video, Func<DrawResult> draw)
    {
        Attach(video).Rewarded += () => StartSpin(draw());
        button.OnTap(video.Watch);
    }

    protected void StartSpin(DrawResult drawn)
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

    static void Open(DrawResult drawn, Action? then) => MultiItemGetWindow.Open([drawn.Prize.ToItem(drawn.Place)], drawn.CoinsBefore, then);

    /// <summary>Called when the reward pop-up was closed and the coins have reached the coin counter.</summary>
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
        (SpinButtons.IgnoresTaps, SpinButtons.Light) = (plays, plays ? DimmedLight : 1);
        foreach (var button in NavigationButtons) button.IgnoresTaps = plays;
    }

    protected override void OnClose()
    {
        if (!IsPlaying) base.OnClose();
    }

    /// <summary>Ends the draw if the window is hidden during it.</summary>
    protected override void OnHidden()
    {
        if (IsPlaying) SetPlaying(false);
    }
}
