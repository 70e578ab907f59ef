namespace Cubegrove.Game.Events;

partial class WinningStreakWindow
{
    const float UnderTitle = 230, Ground = 60;

    readonly Text mTextDesc = Label(Violet, "WinStreakDesc");
    readonly WinningStreakAin mAinIcon = new();

    /// <summary>Each stands above the one before.</summary>
    readonly Backdrop[] skies = [new("streak/garden"), new("streak/clouds"), new("streak/stars")];

    /// <summary>The way from back to front: leaves, the stalk, its steps, the gifts.</summary>
    readonly Node mLeaves = new() { Wide = true, Tall = true }, mPrizes = new() { Wide = true, Tall = true };
    readonly Flow mStalk = Column().Joined(), mContent = Column().Joined();
    readonly Space mSky = Sky();
    readonly Scroll mScrollRect = new() { Wide = true, Tall = true };

    public WinningStreakWindow() : base("WinStreak")
    {
        mStalk.Floats = true;
        FillScene(
            new Node { Wide = true, Tall = true }.With(skies).With(Air("streak-air"),
                mScrollRect.With(new Node { Wide = true, Pad = new(0, UnderTitle, 0, Ground) }.With(
                    new Node { Wide = true }.With(mLeaves, mStalk.In(Top), mContent.Wide(), mPrizes, mAinIcon.In(Bottom), mSky))),
                new Picture("streak/shade") { Floats = true, Wide = true }.In(Top)),
            new Node { Wide = true, Tall = true }.With(Toast(mTextDesc).In(Top)));
    }
}
