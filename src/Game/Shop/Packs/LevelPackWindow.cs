using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>A pack for the level that is played.</summary>
public abstract class LevelPackWindow(string title, Paint paint, string hero) : PackWindow(title, paint, hero)
{
    protected override string TagInLevel => "G8";
}

/// <summary>Help before a hard level.</summary>
public sealed class HardPackWindow() : LevelPackWindow("HardPackTitle", Violet, "shop/pack-3")
{
    protected override ShopProductInfo? FindProduct() => RunningGame.Get<HardPackManager>().CurrentPack;
}

/// <summary>Help when the moves are used up. Whoever buys it goes back to the level instead of losing it.</summary>
public sealed class RelivePackWindow() : LevelPackWindow("RelivePackTitle", Red, "shop/pack-2")
{
    protected override ShopProductInfo? FindProduct() => RunningGame.Get<RelivePackManager>().CurrentPack;

    /// <summary>The shared pop-up shows it.</summary>
    public override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore) => false;

    public override void OnPurchased()
    {
        SetOnClosed(null);                                   // the end of the level was to follow
        Active = false;
    }
}
