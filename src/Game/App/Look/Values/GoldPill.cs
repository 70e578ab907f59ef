using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.App.Look;

/// <summary>Shows the player's coins. Won coins fly to it and are counted as they arrive. A tap opens the shop.</summary>
public static class GoldPill
{
    /// <param name="place">Name of the place from which the player opens the shop, for reports.</param>
    public static Pill New(bool isInShop = false, string place = "TopBarWidget")
    {
        var pill = Pill("ui/coin", plus: !isInShop);
        pill.Attach(new CoinCounter());
        if (isInShop) return pill;
        pill.OnTap(() => PurchaseContextBuilder.OpenShop(place, code: null));
        return pill;
    }

    sealed class CoinCounter : Behaviour, ICoinTarget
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
