namespace Cubegrove.Game.Shop;

/// <summary>Remembers from where the player came into the shop. Nobody is told yet.</summary>
public sealed class PurchaseContextBuilder
{
    public static PurchaseContextBuilder Instance => RunningGame.Get<PurchaseContextBuilder>();

    public string SourceCode { get; private set; } = "";
    public string StoreEntry { get; private set; } = "";

    /// <summary>For a window in which coins are missing. It stays open beneath.</summary>
    /// <param name="code">None keeps the one before.</param>
    public static void OpenShop(string from, string? code)
    {
        (Instance.SourceCode, Instance.StoreEntry) = (code ?? Instance.SourceCode, from);
        PanelHelper.ShowPanel("ShopWindow");
    }
}
