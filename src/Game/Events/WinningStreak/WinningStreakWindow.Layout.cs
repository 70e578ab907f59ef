namespace Cubegrove.Game.Events;

partial class WinningStreakWindow
{
    readonly Text mTextDesc = Label(Violet, "WinStreakDesc");
    readonly WinningStreakAin mAinIcon = new();

    /// <summary>Each stands above the one before.</summary>
    readonly Backdrop[] skies = [new("streak/garden"), new("streak/clouds"), new("streak/stars")];

    /// <summary>The highest step comes first.</summary>
    readonly Flow mContent = Column().Joined(), mStalk = Column().Joined();
    readonly Scroll mScrollRect = new() { Wide = true, Tall = true };

    public WinningStreakWindow() : base("WinStreak") => FillScene(
        new Node { Wide = true, Tall = true }.With(skies).With(Air("streak-air"),
            mScrollRect.With(new Node { Wide = true, Pad = new(0, UnderTitle, 0, 30) }.With(mStalk.In(Bottom), mContent.Wide())),
            new Picture("streak/shade") { Floats = true, Wide = true }.In(Top)),
        new Node { Wide = true, Tall = true }.With(Toast(mTextDesc).In(Top)));
}
