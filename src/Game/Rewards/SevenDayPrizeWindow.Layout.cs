using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Rewards;

partial class SevenDayPrizeWindow
{
    const int Days = 7;

    readonly SevenDayPrizeElement[] mElementList = [.. Enumerable.Range(0, Days).Select(static day => new SevenDayPrizeElement(day))];
    readonly Button mButtonClaim;
    /// <summary>Comes in place of the panel.</summary>
    readonly SignDoubleWidget mDoubleWidget = new() { Active = false };

    public SevenDayPrizeWindow() : base("DailyBonus")
    {
        Fill(
            Grid(3, mElementList[..^1]),
            mElementList[^1],
            Buttons(mButtonClaim = Button(Green, "Claim", size: Huge)));
        Add(mDoubleWidget);
    }
}

partial class SevenDayPrizeElement
{
    const float Tallest = 150;

    readonly Picture mCard = new("ui/plate-cream") { Wide = true }, mIcon = Picture("ui/blank", Large), mCover, mTick = new Picture("ui/check") { Width = 58 }.At(TopRight, over: 10);
    readonly Text mTextNum = Label(Violet, size: Large), mTextNum_2 = Label(Violet, "", Large), mText_Day = Text();
    readonly Node mPrizes, mLight = Sky();

    public SevenDayPrizeElement(int day)
    {
        mPrizes = Column(mIcon, mTextNum).Gap(Small);
        mCover = new($"daily/gift-{day + 1}") { Height = Tallest };
        mText_Day.Say($"SevenDayPrize_Day_{day}");
        if (day < 6) Fill(mCard.With(mLight.With(new Effect("twinkle")), Column(mText_Day, new Node { Height = Tallest }.With(mPrizes, mCover)).Gap(Small), mTick));
        else Fill(new Picture("ui/banner-violet") { Wide = true }.With(
            Row(mCover, Label(Violet, "SevenDayPrize_Day_6", Huge).Wide(), mPrizes, Column(Picture("zvq_heart_Infinite", Large), mTextNum_2).Gap(Small)).Wide(), mTick));
    }
}
