namespace Cubegrove.Game.Rewards;

partial class FreeRewardWindow
{
    readonly FreeRewardElement[] mElementList = [new(1, Blue, "daily/gift-1"), new(2, Violet, "daily/gift-2"), new(3, Orange, "daily/gift-7")];

    public FreeRewardWindow() : base("FreeRewardTitle") => Fill(Showcase(Blue, "shop/cinema"), Paragraph("FreeRewardDesc"), Column(mElementList).Wide());
}

partial class FreeRewardElement
{
    readonly Button mButtonPot;
    readonly Flow mPrizes = Row();
    readonly Badge mTextCountDown = Badge(Violet, icon: "ui/clock");
    readonly Button mButtonGet = Button(Green, "Free", "ui/video");
    readonly Picture mHasGet = new("ui/check") { Width = 76 };

    public FreeRewardElement(int place, Paint paint, string gift) => Fill(new Picture($"ui/banner-{paint.Name}") { Wide = true }.With(Row(
        mButtonPot = new(gift) { Height = 128 },
        Column(Label(paint, $"Rank{place}", Large), mPrizes).Gap(Small).Wide(),
        new Node { Width = 216 }.With(mButtonGet, mTextCountDown, mHasGet)).Wide()));
}
