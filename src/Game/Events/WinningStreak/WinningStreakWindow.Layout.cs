namespace Cubegrove.Game.Events;

partial class WinningStreakWindow
{
    const float UnderTitle = 230, Ground = 60;

    readonly Text mTextDesc = Label(Violet, "WinStreakDesc");
    readonly WinningStreakAin mAinIcon = new();

    /// <summary>Layers, from back to front: leaves, stalk, steps, gifts.</summary>
    readonly Node mLeaves = new() { Wide = true, Tall = true }, mPrizes = new() { Wide = true, Tall = true };
    readonly Flow mStalk = Column().Joined(), mContent = Column().Joined();
    readonly Space mOverlay = Overlay();
    readonly TallLandscape landscape = new("streak-air", "streak/garden", "streak/clouds", "streak/stars");
    readonly Scroll mScrollRect;

    public WinningStreakWindow() : base("WinStreak")
    {
        mStalk.Floats = true;
        mScrollRect = landscape.Scroll.With(new Node { Wide = true, Pad = new(0, UnderTitle, 0, Ground) }.With(
            new Node { Wide = true }.With(mLeaves, mStalk.In(Top), mContent.Wide(), mPrizes, mAinIcon.In(Bottom), mOverlay)));
        FillScene(landscape, new Node { Wide = true, Tall = true }.With(Toast(mTextDesc).In(Top)));
    }
}
