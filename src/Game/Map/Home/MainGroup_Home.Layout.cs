namespace Cubegrove.Game.Map;

partial class MainGroup_Home
{
    public readonly TopBarWidget mTopBarWidget = new(isOnHome: true);
    readonly Button mButtonSetting = RoundButton(Violet, "ui/settings"), mButtonLevelChest = new("ui/chest-plate");
    readonly TextButton mButtonPlay = Button(Green, size: Huge);
    readonly Badge mTextHard = Badge(Violet, "HardLevel", "ui/flame"), mTextVeryHard = Badge(Red, "SuperHard", "ui/flame");
    readonly Picture mLevelChest = new("ui/chest-wood") { Width = 74 };
    readonly Bar mProgressLevelChest = Bar();

    /// <summary>Entries of events stand there, under each other.</summary>
    readonly Flow mLeft = Column(), mRight = Column();
    readonly Node mTop = new() { Floats = true, Wide = true, Tall = true }, mBottom = new() { Floats = true, Wide = true, Tall = true };

    public MainGroup_Home()
    {
        mButtonPlay.Width = 330;
        mButtonLevelChest.Add(Column(mLevelChest, mProgressLevelChest).Gap(Small).Wide());
        mTop.Add(mTopBarWidget, mButtonSetting.At(TopRight, over: 0), mLeft.At(TopLeft, over: 0), mRight.At(TopRight, over: 0));
        mBottom.Add(mButtonPlay.With(mTextHard.At(Top, over: 16), mTextVeryHard.At(Top, over: 16)).At(Bottom, over: 0), mButtonLevelChest.At(BottomLeft, over: 0));
        Add(mTop, mBottom);
    }
}
