using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Rewards;

partial class SevenDayPrizeWindow
{
    readonly SevenDayPrizeElement[] mElementList = [.. Enumerable.Range(0, 7).Select(static day => new SevenDayPrizeElement(day))];
    readonly Button mButtonClaim;
    /// <summary>Shown instead of the window's contents while a double prize is offered.</summary>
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
    const float GiftSize = 150;

    readonly int day;
    readonly Picture mCard, mCover, mTick = new Picture("ui/check") { Width = 58 }.At(BottomRight, over: 10);
    readonly Actor mGift = new("gift-1", GiftSize, GiftSize);
    readonly Text mText_Day;
    readonly Flow mPrizes = Row();
    readonly Space mLight = Overlay();

    /// <summary>The prize of the last day is larger, and takes a row of its own.</summary>
    bool IsLast => day == 6;
    string Card => IsLast ? "ui/banner-violet" : "ui/plate-cream";
    string CardToday => IsLast ? "ui/banner-gold" : "luck/slot-lit";

    public SevenDayPrizeElement(int day)
    {
        this.day = day;
        mCard = new(Card) { Wide = true };
        mCover = new($"daily/gift-{day + 1}") { Height = GiftSize };
        mGift.Figure.Skin = $"gift-{day + 1}";
        mText_Day = IsLast ? Label(Violet, size: Huge).Wide() : Text();
        var present = new Node { Width = GiftSize, Height = GiftSize }.With(mCover, mGift);
        Fill(mCard.With(
            IsLast ? Row(present, mText_Day, mPrizes).Wide() : Column(mText_Day, present.With(mPrizes)).Gap(Small),
            mLight.With(new Effect("twinkle")), mTick));
    }

    static Flow CellOf(Prize prize) => Column(Picture(prize.Picture, Large), Label(Violet, size: Large).Show(prize.Count)).Gap(Small);
}
