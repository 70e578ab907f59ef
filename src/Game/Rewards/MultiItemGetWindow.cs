using System.Numerics;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

/// <summary>
/// Shows the items that the player has just received. They were granted before the window opens.
/// If it is opened again while it is shown, the new items are shown afterwards.
/// </summary>
public sealed partial class MultiItemGetWindow : WindowBase
{
    const float BetweenItems = .1f;

    readonly Queue<Rewards> waiting = [];
    Rewards? shown;

    sealed record Rewards(IReadOnlyList<PrizeShowItem> Items, int CoinsBefore, Action? OnClose)
    {
        /// <summary>Sum of all coins, including those of items that don't fit into the window.</summary>
        public int Coins => Items.Where(static item => item.Kind == PrizeKind.gold).Sum(static item => item.Count);
    }

    /// <summary>Shows the items. If there are none, calls <paramref name="onClose"/> at once.</summary>
    /// <param name="coinsBefore">Number of coins before the items were granted. The coin counter counts up from it.</param>
    public static void Open(IReadOnlyList<PrizeShowItem> items, int coinsBefore, Action? onClose = null)
    {
        if (items.Count == 0) onClose?.Invoke();
        else PanelHelper.ShowPanel<MultiItemGetWindow>(
            window => window.ShowRewards(items, coinsBefore, onClose),
            onMissing: onClose ?? (static () => { }));
    }

    public void ShowRewards(IReadOnlyList<PrizeShowItem> items, int coinsBefore, Action? onClose)
    {
        waiting.Enqueue(new(items, coinsBefore, onClose));
        if (shown == null) ShowNext();
    }

    protected override void OnCreated()
    {
        CloseOnAnyTap();
        mAc_ESC = OnClose;
    }

    protected override void OnShown()
    {
        mBG.Alpha = Darkness.Inherited;
        mBG.FadeTo(.85f, .3f);
        mRays.Alpha = 0;
        mRays.FadeTo(1, .5f);
        mRays.TurnBy(360, 30).Ease(Ease.Linear).Loop();
    }

    void ShowNext()
    {
        if (!waiting.TryDequeue(out shown)) return;
        Run(Reveal(shown.Items));
    }

    IEnumerator<Wait> Reveal(IReadOnlyList<PrizeShowItem> items)
    {
        const int maxColumns = 4;
        mTapToContinue.Active = false;
        var count = Math.Min(items.Count, mElementList.Length);
        var rows = Math.Max(1, (count + maxColumns - 1) / maxColumns);
        mItems.Clear();                                      // a new grid, because the number of columns depends on that of the items
        mItems.Add(Grid(Math.Max(1, (count + rows - 1) / rows), mElementList));
        for (var i = 0; i < mElementList.Length; i++)
        {
            mElementList[i].Active = i < count;
            if (i < count) mElementList[i].Show(items[i], i * BetweenItems);
        }
        yield return Wait.Seconds(count * BetweenItems);
        mTapToContinue.Active = true;
    }

    /// <summary>Closes the window, even while items are still appearing. Coins fly to the coin counter if it is visible.</summary>
    protected override void OnClose()
    {
        if (shown is not { } done) return;
        PlayClick();
        var coins = PositionOfCoins(done.Items);
        shown = null;
        StopTasks();
        if (waiting.Count == 0) Active = false; else ShowNext();
        PropCollectWindow.ShowGain(coins, done.Coins, done.CoinsBefore, done.OnClose);
    }

    Vector2 PositionOfCoins(IReadOnlyList<PrizeShowItem> items)
    {
        var index = items.TakeWhile(static item => item.Kind != PrizeKind.gold).Count();
        return (index < mElementList.Length ? mElementList[index] : (Node)this).OnStage;
    }

    /// <summary>True if a coin counter is visible to which coins can fly.</summary>
    public static bool IsCoinTargetShown() =>
        !PanelHelper.Open<WindowBase>().Any(static window => window is IHidesCoins) && PropCollectWindow.FindCounter() != null;

    /// <summary>If the window is hidden without being closed by the player, calls the callback here.</summary>
    protected override void OnHidden()
    {
        mRays.KillTweens();
        foreach (var element in mElementList) element.Active = false;
        (var unclosed, shown) = (shown, null);
        unclosed?.OnClose?.Invoke();
    }
}

/// <summary>One received item with its count.</summary>
public sealed partial class MultiItemGetElement : Element
{
    public void Show(PrizeShowItem item, float delay)
    {
        mIcon.Scale = default;
        (mTextNum.Active, mInfinite.Active, mEffect.Active) = (false, false, false);
        StopTasks();
        Run(Reveal(item, delay));
    }

    IEnumerator<Wait> Reveal(PrizeShowItem item, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        mIcon.Image = RunningGame.Current.Assets.Pictures.Has(item.IconName) ? item.IconName : "ui/place";
        var isEndless = item.CountText == "∞";
        (mTextNum.Active, mInfinite.Active) = (!isEndless, isEndless);
        mTextNum.Show(item.Label != "" ? item.Label : $"×{item.CountText}");
        mIcon.ScaleTo(1, .3f).Ease(Ease.OutBack);
        mEffect.Active = true;
        SoundThrottle.Instance.Play("sound_turn_table_result", 0);
    }
}
