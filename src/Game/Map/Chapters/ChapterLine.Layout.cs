namespace Cubegrove.Game.Map;

partial class ChapterLine
{
    const float High = 124, SignSize = 92, LockSize = 60;

    readonly Picture mBG_Normal = Plate(Violet), mSign = new("ui/lock") { Floats = true };
    readonly Text mTextName = Label(Violet, size: Large).Left(), mTextStars = Label(Violet).Left();
    readonly Node mStars, mLvGroupContent;
    readonly MainGroup_ChapterLvElement[] mLevels = Many<MainGroup_ChapterLvElement>(PerLine);

    public ChapterLine()
    {
        (Wide, Height) = (true, High);
        mBG_Normal.Tall = true;
        mBG_Normal.Clear();
        mBG_Normal.Add(Row(
            new Node { Width = 120 }.With(mSign),
            Column(mTextName, mStars = Row(Picture("ui/star", Small), mTextStars).Gap(Small).Left()).Gap(Small).Wide()).Wide());
        Add(mBG_Normal, mLvGroupContent = Grid(PerLine, mLevels));
    }
}
