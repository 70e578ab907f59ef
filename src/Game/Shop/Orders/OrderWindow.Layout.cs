namespace Cubegrove.Game.Shop;

partial class OrderWindow
{
    const int LongestId = 40;

    readonly InputField mInputField_Entry;
    readonly TextButton mButtonClaim;

    public OrderWindow() : base("OrderInquire") => Fill(
        Picture("ui/order", Huge),
        Paragraph("OrderHint"),
        mInputField_Entry = Input("OrderId", LongestId),
        Buttons(mButtonClaim = Button(Green, "Claim", size: Large)));
}
