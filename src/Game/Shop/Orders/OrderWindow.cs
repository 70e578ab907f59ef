using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

/// <summary>Lets the player enter the id of an order and claim its contents.</summary>
public sealed partial class OrderWindow : WindowBase
{
    protected override void OnCreated() => mButtonClaim.OnTap(OnClaim);

    protected override void OnShown()
    {
        mInputField_Entry.Value = "";
        mInputField_Entry.TakeFocus();
    }

    void OnClaim()
    {
        var (orders, id) = (OrderInquireManager.Instance, mInputField_Entry.Value.Trim());
        if (!orders.HasOrder(id)) SimpleInfoTipWindow.Tell("OrderUnknown");
        else if (orders.IsOrderClaimed(id)) SimpleInfoTipWindow.Tell("OrderClaimed");
        else
        {
            var coinsBefore = PlayerDataManager.Instance.inventory.gold.Value;
            var items = orders.ClaimOrder(id)!.ToItems();
            LeaveWithItems(items, coinsBefore);
            // an order without items has removed the adverts, or has moved the player to a later level
            if (items.Count == 0) SimpleInfoTipWindow.Tell("PurchaseSuccessDesc");
        }
    }
}
