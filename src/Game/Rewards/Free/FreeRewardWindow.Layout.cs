namespace Cubegrove.Game.Rewards;

partial class FreeRewardWindow
{
    readonly FreeRewardElement[] mElementList = [new(1, Blue, "1"), new(2, Violet, "2"), new(3, Orange, "7")];

    public FreeRewardWindow() : base("FreeRewardTitle") =>
        Fill(Showcase(Blue, "shop/cinema"), Paragraph("FreeRewardDesc"), Column(mElementList).Wide());
}

partial class FreeRewardElement
{
    public readonly int Place;
    public readonly Button mButtonPot;
    public readonly Button mButtonGet = Button(Green, "Free", "ui/video");
    readonly Flow mPrizes = Row();
    readonly Badge mTextCountDown = Badge(Violet, icon: "ui/clock");
    readonly Node mHasGet = new Picture("ui/check") { Width = 76 }, mLock = new Picture("ui/lock") { Width = 56 };
    readonly string gift;

    /// <param name="gift">Part of the names of the gift's pictures.</param>
    public FreeRewardElement(int place, Paint paint, string gift)
    {
        (Place, this.gift) = (place, gift);
        mButtonPot = new($"daily/gift-{gift}") { Height = 128 };
        mButtonPot.Attach(new Hopping());
        Fill(new Picture($"ui/banner-{paint.Name}") { Wide = true }.With(Row(
            mButtonPot,
            Column(Label(paint, $"Rank{place}", Large), mPrizes).Gap(Small).Wide(),
            new Node { Width = 216 }.With(mButtonGet, mTextCountDown, mHasGet, mLock)).Wide()));
    }
}
