using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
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

    /// <summary>What begins a draw, or leads elsewhere.</summary>
    protected abstract IEnumerable<Node> Stakes { get; }

    /// <summary>Until it stands there.</summary>
    protected abstract IEnumerator<Wait> Play(int place);
    protected abstract void Rejoice(int place);

    protected void Present(Drawn drawn)
    {
        SetPlaying(true);
        Run(Show());

        IEnumerator<Wait> Show()
        {
            yield return Wait.For(Play(drawn.Place));
            Rejoice(drawn.Place);
            yield return Wait.Seconds(Rejoices);
            MultiItemGetWindow.Open([drawn.Prize.ToItem(drawn.Place)], drawn.CoinsBefore, OnPrizeSeen);
        }
    }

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
        foreach (var stake in Stakes) (stake.IsNumb, stake.Light) = (plays, plays && stake.Get<ICountsCoins>() == null ? InTheDark : 1);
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
