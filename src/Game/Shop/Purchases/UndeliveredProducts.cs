namespace Cubegrove.Game.Shop;

/// <summary>
/// Saves products that were paid but couldn't be delivered yet. Their managers ask for them here when they can deliver them.
/// </summary>
public static class UndeliveredProducts
{
    public static void Add(int productIndex) => Set(productIndex, Count(productIndex) + 1);

    /// <summary>Removes one waiting product, which the caller must deliver. Returns false if there is none.</summary>
    public static bool TakeOne(int productIndex)
    {
        var count = Count(productIndex);
        if (count > 0) Set(productIndex, count - 1);
        return count > 0;
    }

    static int Count(int productIndex) => RunningGame.Current.Store.Get(Key(productIndex), 0);
    static void Set(int productIndex, int count) => RunningGame.Current.Store.Set(Key(productIndex), count);
    static string Key(int productIndex) => $"undelivered product {productIndex}";
}
