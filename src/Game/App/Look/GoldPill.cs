using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.App.Look;

/// <summary>How many coins the player has. While coins fly, it counts with them. A tap leads to the shop.</summary>
public static class GoldPill
{
    public static Pill New()
    {
        var pill = Pill("ui/coin", plus: true);
        pill.Attach(new FollowsGold());
        pill.Clicked += static () =>
        {
            PlayClick();
            PurchaseContextBuilder.OpenShop("TopBarWidget", code: null);
        };
        return pill;
    }

    sealed class FollowsGold : Behaviour
    {
        void Show(int amount) => ((Pill)Node).Caption.Show(amount);

        protected override void OnShown()
        {
            PlayerDataManager.Instance.mAc_RefreshGold += Show;
            Show(PlayerDataManager.Instance.inventory.gold);
        }

        protected override void OnHidden() => PlayerDataManager.Instance.mAc_RefreshGold -= Show;
    }
}
