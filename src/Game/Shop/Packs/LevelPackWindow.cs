using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>Base of windows that sell a pack to help the player in the current level.</summary>
public abstract class LevelPackWindow(string title, Paint paint, string hero) : PackWindow(title, paint, hero)
{
    protected override string TagInLevel => "G8";
}

/// <summary>Sells boosters before a hard level.</summary>
public sealed class HardPackWindow() : LevelPackWindow("HardPackTitle", Violet, "shop/pack-3")
{
    protected override ShopProductInfo? FindProduct() => RunningGame.Get<HardPackManager>().CurrentPack;
}

/// <summary>Sells a pack when the moves are used up. After the purchase, the player continues the level instead of losing it.</summary>
public sealed class RelivePackWindow() : LevelPackWindow("RelivePackTitle", Red, "shop/pack-2")
{
    protected override ShopProductInfo? FindProduct() => RunningGame.Get<RelivePackManager>().CurrentPack;

    /// <summary>Returns false, so that the reward pop-up shows the bought items. <see cref="OnPurchased"/> hides this window.</summary>
    protected override bool ShowPurchasedItems(IReadOnlyList<PrizeShowItem> items, int goldBefore) => false;

    public override void OnPurchased()
    {
        SetOnClosed(null);                                   // the callback would end the level as lost
        Active = false;
    }
}
