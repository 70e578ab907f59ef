using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.App.Look;

/// <summary>How many coins the player has. While coins fly, it counts with them. A tap leads to the shop, unless the player is there.</summary>
public static class GoldPill
{
    /// <param name="place">What the shop is told about where the player comes from.</param>
    public static Pill New(bool isInShop = false, string place = "TopBarWidget")
    {
        var pill = Pill("ui/coin", plus: !isInShop);
        pill.Attach(new FollowsGold());
        if (isInShop) return pill;
        pill.OnTap(() => PurchaseContextBuilder.OpenShop(place, code: null));
        return pill;
    }

    sealed class FollowsGold : Behaviour, ICountsCoins
    {
        public Node CoinIcon => ((Pill)Node).Symbol;

        void Show(int amount) => ((Pill)Node).Caption.Show(amount);

        protected override void OnShown()
        {
            PlayerDataManager.Instance.mAc_RefreshGold += Show;
            Show(PlayerDataManager.Instance.inventory.gold);
        }

        protected override void OnHidden() => PlayerDataManager.Instance.mAc_RefreshGold -= Show;
    }
}
