using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Base of the windows in which luck decides: a wheel turns, a light runs. What it brings was drawn, paid for and given in one step, before
/// anything moves. The window only shows how it comes about: nothing is lost if the program ends meanwhile.
/// </summary>
public abstract class LuckWindow(string title) : WindowBase(title)
{
    const float InTheDark = .45f;
    /// <summary>Long enough to see what it is, before the pop-up covers it.</summary>
    const float Rejoices = 1;

    /// <summary>One draw after the other, and nobody leaves before he has seen his prize.</summary>
    protected bool IsPlaying { get; private set; }

    /// <summary>The buttons that begin a draw; they stand in the dark meanwhile.</summary>
    protected abstract Node Stakes { get; }
    /// <summary>The buttons that lead out of the window.</summary>
    protected abstract IEnumerable<Node> WaysOut { get; }

    /// <summary>Plays the draw until it stands at that place.</summary>
    protected abstract IEnumerator<Wait> Play(int place);
    protected abstract void Rejoice(int place);

    /// <summary>A button that draws for coins. Who has too few is led into the shop.</summary>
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
            Open(drawn, then: null);                         // a video was answered late: it is paid for
            return;
        }
        SetPlaying(true);
        Run(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.For(Play(drawn.Place));
            Rejoice(drawn.Place);
            yield return Wait.Seconds(Rejoices);
            Open(drawn, OnPrizeSeen);
        }
    }

    static void Open(Drawn drawn, Action? then) => MultiItemGetWindow.Open([drawn.Prize.ToItem(drawn.Place)], drawn.CoinsBefore, then);

    /// <summary>The pop-up has closed, and the coins have arrived.</summary>
    protected virtual void OnPrizeSeen()
    {
        SetPlaying(false);
        Refresh();
        var pop = new Sequence(mButtonClose);
        foreach (var scale in (ReadOnlySpan<float>)[1.1f, .9f, 1.05f, .98f, 1]) pop.Append(mButtonClose.ScaleTo(scale, .1f).Ease(Ease.OutSine));
    }

    void SetPlaying(bool plays)
    {
        (IsPlaying, mButtonClose.Active) = (plays, !plays);
        (Stakes.IsNumb, Stakes.Light) = (plays, plays ? InTheDark : 1);
        foreach (var way in WaysOut) way.IsNumb = plays;
    }

    protected override void OnClose()
    {
        if (!IsPlaying) base.OnClose();
    }

    /// <summary>From outside, in the middle of it: the counters elsewhere still show what was before.</summary>
    protected override void OnHidden()
    {
        if (!IsPlaying) return;
        SetPlaying(false);
        PlayerDataManager.Instance.NotifyGoldChanged(PlayerDataManager.Instance.inventory.gold);
    }
}
