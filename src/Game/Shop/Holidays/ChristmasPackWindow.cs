using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells three of the four Christmas packs: the first three, or the last three to players who have paid before.
/// Nothing opens this window yet.
/// </summary>
public sealed class ChristmasPackWindow : WindowBase, IPurchaseWindow
{
    const int MaxPacks = 3;

    readonly ChristmasPackElement[] mElementList = Many<ChristmasPackElement>(MaxPacks);
    readonly Text mNothing = Heading("Finished");

    public ChristmasPackWindow() : base("ChristmasPackTitle")
    {
        Fill(mNothing, Scroll(mElementList));
        BuildAs(Form.Page);
    }

    protected override void OnShown() => Refresh();

    protected override void Refresh()
    {
        var first = PlayerFacts.IsNonPayer ? 0 : 1;
        var offers = RunningGame.Get<ChristmasPackManager>().Offers;
        foreach (var (row, element) in mElementList.Index())
        {
            var pack = first + row;
            element.Active = pack < offers.Count;
            if (element.Active) element.Setup(offers[pack], pack);
        }
        mNothing.Active = offers.Count <= first;
    }

    void IPurchaseWindow.OnPurchased() => Refresh();
}

/// <summary>Row that sells one pack.</summary>
public sealed class ChristmasPackElement : PackRow
{
    static readonly Paint[] Paints = [Green, Red, Blue, Violet];
    static readonly PackLook[] Looks =
        [.. Paints.Select(static (paint, place) => new PackLook("ChristmasPackTitle", paint, $"shop/christmas-{place + 1}"))];

    int place;

    public void Setup(ShopProductInfo product, int place)
    {
        this.place = place;
        Setup(product);
    }

    protected override void Show(ShopProductInfo product) => Show(product, Looks[place]);
}
