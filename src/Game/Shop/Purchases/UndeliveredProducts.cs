namespace Cubegrove.Game.Shop;

/// <summary>
/// Saves products that were paid but couldn't be delivered yet. Their managers ask for them here when they can deliver them.
/// </summary>
public static class UndeliveredProducts
{
    public static void Add(int productIndex) => Set(productIndex, Count(productIndex) + 1);

    /// <summary>Returns how many of this product are waiting, and removes them. The caller must deliver them.</summary>
    public static int Take(int productIndex)
    {
        var count = Count(productIndex);
        if (count > 0) Set(productIndex, 0);
        return count;
    }

    /// <summary>Removes one waiting product, if there is any. Returns false if there is none.</summary>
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
