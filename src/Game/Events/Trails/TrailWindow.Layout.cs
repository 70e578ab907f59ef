using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

partial class TrailWindow
{
    const float Above = 60, Below = 44;

    readonly TrailStone[] mStones;
    readonly Button[] mPrizes;
    readonly Picture[] mHasGet;
    readonly Text[] mTextStepList;
    readonly Friend mFlag = new("friend/cup", width: 84, head: .86f) { Height = 118, Floats = true };

    /// <param name="country">All around it.</param>
    /// <param name="stones">From the first to the last.</param>
    /// <param name="turns">How often it swings to the other side.</param>
    protected TrailWindow(string title, string desc, string country, TrailManager trail, int stones, int turns, VideoOffer? video = null) : base(title, trail, video, "FreeCoins", mostThings: 8)
    {
        this.trail = trail;
        mStones = Many<TrailStone>(stones);
        foreach (var (stone, place) in mStones.Zip(Wind(stones, turns))) stone.Anchor = place;
        mPrizes = [.. trail.Steps.Select((_, step) => new Button($"daily/gift-{step % 7 + 1}") { Width = 74, Floats = true })];
        mHasGet = [.. trail.Steps.Select(static _ => Picture("ui/check", Small))];
        mTextStepList = [.. trail.Steps.Select(static _ => Label(Violet))];
        var path = new Node { Wide = true, Tall = true }.With(mStones).With(mPrizes).With(mTextStepList).With(mFlag);
        for (var step = 0; step < mPrizes.Length; step++)
        {
            var stone = mStones[StoneOf(step)];
            stone.Add(mHasGet[step].At(TopRight, over: 6));
            (mPrizes[step].Anchor, mPrizes[step].Position) = (stone.Anchor, new(0, Above));
            (mTextStepList[step].Floats, mTextStepList[step].Anchor, mTextStepList[step].Position) = (true, stone.Anchor, new(0, -Below));
        }
        FillScene(country, Air("pass-air"),
            Column(Countdown.New(trail.GetRemainingSeconds, GameUtils.FormatDaysAndHours), Toast(Label(Violet, desc))).Wide(),
            new Node { Wide = true, Tall = true, Pad = new(10, 90, 10, 10) }.With(path),
            WaysOut);
    }
}
