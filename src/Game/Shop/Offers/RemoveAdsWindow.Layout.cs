namespace Cubegrove.Game.Shop;

partial class RemoveAdsWindow
{
    readonly Text mTextDesc_1 = Paragraph(size: Large), mTextGoldNum = Golden(Huge);
    readonly Link mTextContinue;

    public RemoveAdsWindow() : base("RemoveADS")
    {
        var coins = new Picture("ui/badge-red").With(Row(Picture("ui/coin"), mTextGoldNum).Gap(Small));
        Fill(
            Showcase(Blue, "shop/quiet").With(coins.At(BottomRight, over: 4)),
            mTextDesc_1,
            Paragraph("RemoveAdsDesc_2"),
            Buttons(mButtonBuy),
            mTextContinue = Link("ContinueSeeAds"));
    }
}
