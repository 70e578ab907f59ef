using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Shows the next gifts of the event. The player can take only the first one. Then the others move up, and the next one unlocks.
/// </summary>
public sealed partial class EndlessTreasureProWindow : WindowBase, IPurchaseWindow
{
    static EndlessTreasureProManager Treasure => EndlessTreasureProManager.Instance;

    /// <summary>Index of the gift that the window shows as the next one to take.</summary>
    int next;

    /// <summary>False if the player opened the window by a tap.</summary>
    public bool OpenedAutomatically { private get; set; }

    protected override void OnCreated()
    {
        mChest.Attach(new Floating(far: 5));
        foreach (var element in mElementList) element.Taken += OnTaken;
    }

    protected override void OnShown()
    {
        Treasure.MarkSeen();
        ShowRow();
    }

    protected override void OnHidden()
    {
        OpenedAutomatically = false;
        mOverlay.Clear();
    }

    protected override void OnClose()
    {
        Treasure.ReportClosed(OpenedAutomatically);
        base.OnClose();
    }

    void ShowRow()
    {
        next = Treasure.Progress;
        foreach (var (place, element) in mElementList.Index()) element.Show(FirstFor(next) + place, next);
    }

    /// <summary>
    /// Returns the index of the gift at the first place. The last gifts stay where they are, so that all places remain filled.
    /// </summary>
    static int FirstFor(int next) => Math.Min(next, EndlessTreasureProManager.Stages.Count - Places);

    EndlessTreasureProElement? Find(int stage) => mElementList.FirstOrDefault(element => element.Stage == stage);

    // ---- taking a gift

    void OnTaken()
    {
        PlayClick();
        if (!Treasure.IsOpen) SimpleInfoTipWindow.Tell("ActivityIsEnd");
        else if (Find(next)!.Gift.ProductIndex is { } product) GameInterfaceManager.Instance.BuyProduct(product);
        else if (Treasure.ClaimCurrentStage()) ShowTaken();
    }

    void IPurchaseWindow.OnPurchased() { }

    /// <summary>Shows a bought gift in this window. Returns false for any other purchase, which the usual pop-up shows.</summary>
    bool IPurchaseWindow.ShowPurchasedItems(ShopProductInfo product, IReadOnlyList<PrizeShowItem> items, int goldBefore)
    {
        if (Treasure.Progress <= next) return false;
        ShowTaken();
        return true;
    }

    void ShowTaken()
    {
        var taken = Find(next)!;
        next = Treasure.Progress;
        SoundThrottle.Instance.Play("sound_turn_table_result", .1f);
        Run(PassGetPrizeElement.ShowAll([.. taken.Gift.Content.ToPrizesCoinsFirst(timeMark: "")], mOverlay, taken));
        Run(MoveOn(taken));
    }

    /// <summary>Ticks off the taken gift and unlocks the next one. Then the gifts move up, unless these are the last ones.</summary>
    IEnumerator<Wait> MoveOn(EndlessTreasureProElement taken)
    {
        taken.FadeContent();
        yield return Wait.Seconds(.2f);
        taken.Tick();
        mOverlay.Burst("gift-opens", on: taken);
        yield return Wait.Seconds(.8f);
        if (Find(next) is { } following) BreakLock(following);
        yield return Wait.Seconds(.2f);
        var movesUp = FirstFor(next) != mElementList[0].Stage;
        if (movesUp) taken.Shrink(.2f);
        yield return Wait.Seconds(.2f);
        if (movesUp) MoveUp();
        yield return Wait.Seconds(.6f);
        Find(next)?.EnableButton();
    }

    void BreakLock(EndlessTreasureProElement element)
    {
        element.Unlock();
        mOverlay.Burst("gift-opens", on: element.Lock);
        AudioManager.Instance.PlaySound("sound_lockObj_destroy");
        var drop = new EndlessTreasureLockDrop();
        mOverlay.Add(drop);
        drop.Position = drop.PositionOn(element.Lock);
        drop.Fall();
    }

    void MoveUp()
    {
        const float seconds = .2f, apart = .06f;
        foreach (var (place, element) in mElementList.Index())
        {
            element.Show(FirstFor(next) + place, next);
            if (place < Places - 1) element.ComeFrom(mElementList[place + 1], seconds, place * apart);
            else element.PopIn(seconds, delay: .3f);
        }
        mElementList[0].DisableButton();
    }
}
