using Cubegrove.Game.Rewards;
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
            LeaveWithPrize(() => orders.ClaimOrder(id)!);
            var hasItems = PanelHelper.Open<MultiItemGetWindow>().Any();
            if (!hasItems) SimpleInfoTipWindow.Tell("PurchaseSuccessDesc");      // the order only removed adverts or changed the level
        }
    }
}
