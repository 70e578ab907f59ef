using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

partial class TrailWindow
{
    const float PrizeAboveStone = 60, LevelBelowStone = 44;

    readonly TrailStone[] mStones;
    readonly Button[] mPrizes;
    readonly Picture[] mHasGet;
    readonly Text[] mTextStepList;
    readonly SeatedCharacter mFlag = new("friend/cup", width: 84, head: .86f) { Height = 118, Floats = true };

    /// <param name="background">Picture that fills the screen behind the trail.</param>
    /// <param name="stones">Number of stones on the trail.</param>
    /// <param name="turns">How often the trail crosses to the other side of the screen.</param>
    protected TrailWindow(
        string title, string desc, string background, TrailManager trail, int stones, int turns, VideoOffer? video = null)
        : base(title, trail, video, "FreeCoins", maxItems: 8)
    {
        this.trail = trail;
        mStones = Many<TrailStone>(stones);
        foreach (var (stone, place) in mStones.Zip(PlaceStones(stones, turns))) stone.Anchor = place;
        mPrizes = [.. trail.Steps.Select((_, step) => new Button($"daily/gift-{step % 7 + 1}") { Width = 74, Floats = true })];
        mHasGet = [.. trail.Steps.Select(static _ => Picture("ui/check", Small))];
        mTextStepList = [.. trail.Steps.Select(static _ => Label(Violet))];
        var path = new Node { Wide = true, Tall = true }.With(mStones).With(mPrizes).With(mTextStepList).With(mFlag);
        for (var step = 0; step < mPrizes.Length; step++)
        {
            var stone = mStones[StoneOfPrize(step)];
            stone.Add(mHasGet[step].At(TopRight, over: 6));
            (mPrizes[step].Anchor, mPrizes[step].Position) = (stone.Anchor, new(0, PrizeAboveStone));
            var level = mTextStepList[step];
            (level.Floats, level.Anchor, level.Position) = (true, stone.Anchor, new(0, -LevelBelowStone));
        }
        FillScene(background, EffectLayer("pass-air"),
            Column(Countdown.New(trail.GetRemainingSeconds, GameUtils.FormatTimeLeftWithHours), Toast(Label(Violet, desc))).Wide(),
            new Node { Wide = true, Tall = true, Pad = new(10, 90, 10, 10) }.With(path),
            ButtonRow);
    }
}
