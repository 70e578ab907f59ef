namespace Cubegrove.Game.Shop;

partial class ShopList
{
    readonly MainGroup_PassElement mPassElement = new();
    readonly TextButton mButtonShowAll = Button(Violet, "ShowAll", size: Large);

    /// <summary>The rows, by product index.</summary>
    readonly Dictionary<int, ShopRow> rows = [];

    /// <param name="owner">
    /// Name of the window or page that contains the list. In each of them, the player can expand the list separately.
    /// </param>
    public ShopList(string owner)
    {
        this.owner = owner;
        for (var pack = Products.FirstPack; pack <= Products.LastPack; pack++) rows[pack] = new MainGroup_ShopElement();
        for (var coins = Products.FirstCoins; coins <= Products.LastCoins; coins++) rows[coins] = new ShopCoinsElement();
        Fill(Column([mPassElement, .. rows.Values, mButtonShowAll]).Wide());
    }
}
