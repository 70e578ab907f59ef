namespace Cubegrove.Game.Rewards;

partial class FreeCoinsPointerWindow
{
    readonly Dial mDial = new(15, 20, 25, 20, 15);
    readonly Text mTextAds;
    readonly TextButton mButtonAds;
    readonly Link mButtonNo = Link("NoThanks", Violet);

    Node mPointer => mDial.Pointer;

    public FreeCoinsPointerWindow() : base("Congratulations2")
    {
        mButtonAds = Button(Orange, icon: "ui/video", size: Huge);
        mTextAds = mButtonAds.Caption;
        var coin = new Picture("ui/coin") { Width = 56 }.At(Right, over: -36);
        FillTop(GoldPill.New(place: nameof(FreeCoinsPointerWindow)));
        FillFree(mDial, Buttons(mButtonAds.With(coin)), mButtonNo);
    }
}
