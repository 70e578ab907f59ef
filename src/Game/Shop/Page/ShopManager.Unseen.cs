using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Delays showing bought items if no window can be shown, because the game is starting or changing its scene.
/// The items are granted at once, and shown when the player enters the map.
/// </summary>
partial class ShopManager : IMapAnimation
{
    /// <summary>Items that were granted but not shown yet, with the number of coins before.</summary>
    readonly Queue<(IReadOnlyList<PrizeShowItem> Items, int GoldBefore)> unseen = [];

    /// <summary>True if a window can be shown now.</summary>
    public static bool CanShow => PanelHelper.Instance != null && !LoadingWindow.mIsLoading && RunningGame.Find<LoadScene>() == null;

    public void ShowBought(IReadOnlyList<PrizeShowItem> items, int goldBefore, Action? onClose = null)
    {
        if (CanShow)
        {
            MultiItemGetWindow.Open(items, goldBefore, onClose);
            return;
        }
        unseen.Enqueue((items, goldBefore));
        PlayerDataManager.Instance.NotifyGoldChanged(PlayerDataManager.Instance.inventory.gold);
    }

    bool IMapAnimation.Play(Action done)
    {
        if (unseen.Count == 0) return false;
        while (unseen.TryDequeue(out var bought)) MultiItemGetWindow.Open(bought.Items, bought.GoldBefore, unseen.Count == 0 ? done : null);
        return true;
    }
}
