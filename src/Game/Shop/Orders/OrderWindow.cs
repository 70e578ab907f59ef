using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Shop;

/// <summary>Who was told the id of an order gets here what is in it.</summary>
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
            if (!PanelHelper.Open<MultiItemGetWindow>().Any()) SimpleInfoTipWindow.Tell("PurchaseSuccessDesc");      // no more adverts, or another level: no pop-up shows that
        }
    }
}
