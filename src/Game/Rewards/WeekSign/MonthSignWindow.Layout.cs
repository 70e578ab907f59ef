using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

partial class MonthSignWindow
{
    readonly Text mTextCountDown = Label(Violet, size: Small), mText_BeforeBuy = Label(Violet);
    readonly TextButton mButtonBuy = Button(Green, size: Large);
    readonly MonthSignDayElement[] mDays =
        [.. Enumerable.Range(0, WeekSignManager.Days).Select(static day => new MonthSignDayElement(day))];

    public MonthSignWindow() : base("MonthSignDailyGiftBag")
    {
        mText_BeforeBuy.Lines = 3;
        Fill(
            new Picture("ui/banner-violet") { Wide = true }.With(
                Row(new Picture("daily/bag") { Height = 150 }, Column(mText_BeforeBuy, mButtonBuy).Wide()).Wide(),
                new Picture("ui/badge-red").With(mTextCountDown).At(TopLeft, over: 8)),
            Column(mDays).Gap(Small).Wide());
    }
}

partial class MonthSignDayElement
{
    readonly int day;
    readonly Picture mPlate = new("ui/plate-cream") { Wide = true };
    readonly Text mTextDay = Text(size: Large);
    readonly Badge mText_CountDown = Badge(Violet, icon: "ui/clock");
    public readonly MonthSignGifts Free, Paid;

    public MonthSignDayElement(int day)
    {
        this.day = day;
        (Free, Paid) = (new(day, isPaid: false), new(day, isPaid: true));
        Fill(mPlate.With(Row(Column(mTextDay, mText_CountDown).Gap(Small).Wide(), Free, Paid).Wide()));
    }
}

partial class MonthSignGifts
{
    readonly int day;
    readonly bool isPaid;
    readonly Flow mItems;
    readonly Node mButtonGet = new Picture("ui/badge-green").With(Label(Green, "receive", Small));
    readonly Node mHasGet = Picture("ui/check"), mCanNotGet = new Picture("ui/lock") { Width = 38 };

    public MonthSignGifts(int day, bool isPaid) : base(isPaid ? "ui/plate-violet" : "ui/slot-blue")
    {
        (this.day, this.isPaid, Width) = (day, isPaid, isPaid ? 210 : 120);
        var prizes = WeekSignManager.GetGifts(day, isPaid).SelectMany(static gift => gift.ToPrizes());
        mItems = Row(Items(prizes, Normal));
        Add(Column(mItems, mButtonGet).Gap(Small), mHasGet, mCanNotGet.At(TopRight, over: 8));
    }
}
