using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>The store may answer while the game starts or changes its scene. The goods are given at once; that they are there, the player sees on the map.</summary>
partial class ShopManager : IPlaysOnMap
{
    readonly Queue<(IReadOnlyList<PrizeShowItem> Items, int GoldBefore)> unseen = [];

    public void ShowBought(IReadOnlyList<PrizeShowItem> items, int goldBefore, Action? onClose = null)
    {
        if (PanelHelper.Instance != null && RunningGame.Find<LoadScene>() == null)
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
