namespace Cubegrove.Game.LevelFlow;

partial class FreeBoosterBeforeWindow
{
    readonly Button mButtonAds, mButtonNoThanks;

    public FreeBoosterBeforeWindow() : base("FreeRewardTitle") => Fill(
        Well(Row(
            Picture("zvq_shopItem_Rocket", Huge),
            Picture("zvq_shopItem_Bomb", Huge),
            Picture("zvq_shopItem_ColorBall", Huge)).Gap(Large)),
        Paragraph("ReceiveOneGiftText"),
        Buttons(
            mButtonAds = Button(Orange, "FreeBooster", "ui/video", Large),
            mButtonNoThanks = Button(Blue, "NoThanks")));
}
