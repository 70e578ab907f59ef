namespace Cubegrove.Game.Shop;

/// <summary>What was paid for but could not be delivered yet. Nothing of it is lost: whoever can deliver it later, takes it here.</summary>
public static class UndeliveredProducts
{
    public static void Add(int productIndex) => Set(productIndex, Count(productIndex) + 1);

    /// <summary>How many there are. From now on they are the caller's.</summary>
    public static int Take(int productIndex)
    {
        var count = Count(productIndex);
        if (count > 0) Set(productIndex, 0);
        return count;
    }

    /// <summary>Just one of them, if there is any. The others wait on.</summary>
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
