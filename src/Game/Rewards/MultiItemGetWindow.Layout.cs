using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Rewards;

partial class MultiItemGetWindow
{
    /// <summary>Maximum number of items: as many as the largest pack contains.</summary>
    const int MaxItems = 15;

    readonly MultiItemGetElement[] mElementList = Many<MultiItemGetElement>(MaxItems);
    readonly Node mItems;
    readonly Text mTapToContinue;
    readonly Node mRays = new Picture("ui/rays") { Width = 1100 };

    public MultiItemGetWindow()
    {
        mBG = new Darkness();
        FillStage(
            mBG,
            mRays.At(Middle, over: 0),
            Column(new Picture("ui/ribbon-gold") { Width = 460 }.With(Label(Gold, "Rewards", Huge)), mItems = new()).Gap(Huge),
            mTapToContinue = Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }
}

partial class MultiItemGetElement
{
    readonly Effect mEffect = new("reward") { Active = false };
    readonly Picture mIcon = new("ui/blank") { Width = 140 };
    readonly Text mTextNum;
    readonly Picture mInfinite;

    public MultiItemGetElement()
    {
        (Width, Wide) = (170, false);
        Fill(new Node { Height = 164 }.With(
            Overlay().With(mEffect),
            mIcon,
            mTextNum = Label(Violet, size: Large).At(Bottom, over: 0),
            mInfinite = Picture("ui/infinity", Normal).At(Bottom, over: 0)));
    }
}
