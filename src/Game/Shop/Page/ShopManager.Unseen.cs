using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>The store may answer while the game starts or changes its scene. The goods are given at once; that they are there, the player sees on the map.</summary>
partial class ShopManager : IPlaysOnMap
{
    readonly Queue<(IReadOnlyList<PrizeShowItem> Items, int GoldBefore)> unseen = [];

    /// <summary>The player is somewhere where a window can tell of it.</summary>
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

    bool IPlaysOnMap.Play(Action done)
    {
        if (unseen.Count == 0) return false;
        while (unseen.TryDequeue(out var bought)) MultiItemGetWindow.Open(bought.Items, bought.GoldBefore, unseen.Count == 0 ? done : null);
        return true;
    }
}
