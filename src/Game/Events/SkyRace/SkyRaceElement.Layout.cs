namespace Cubegrove.Game.Events;

partial class SkyRaceElement
{
    readonly Picture mBG, mPropeller;
    readonly Node mPlaneGroup, mPrize;
    readonly Friend[] planes = [.. Enumerable.Range(0, 5).Select(static i => new Friend($"sky-race/plane-{i}", width: 176, head: .4f))];
    readonly Text mTextName, mTextRanking;
    readonly Badge mTextRaceNum = Badge(Gold);
    readonly Picture mRanking;
    readonly Button mButtonBox;
    readonly TextButton mButtonClaim = Button(Green, "Claim", size: Large);

    public SkyRaceElement()
    {
        Tall = true;
        mPlaneGroup = Column(
            new Node().With(new Picture("sky-race/trail") { Width = 170 }.At(Left, over: 150))
                .With(planes)
                .With(mPropeller = new("sky-race/propeller") { Height = 80, Floats = true, Anchor = new(1, .5f), Position = new(2, -22) }, mTextRaceNum.At(Left, over: 4)),
            mTextName = Label(Violet)).Gap(Small);
        mPlaneGroup.Anchor.X = 0;
        Fill(
            mBG = new Picture("sky-race/lane") { Wide = true, Tall = true },
            Row(
                new Node { Wide = true, Tall = true, Pad = new(14, 0, 0, 0) }.With(mButtonClaim.In(Left), mPlaneGroup),
                new Picture("sky-race/finish") { Width = 34, Tall = true },
                mPrize = Column(mRanking = Picture("ui/medal-1", Normal, mTextRanking = Label(Violet)), mButtonBox = PictureButton("ui/chest-gold", Large)).Gap(Small)).Wide().Tall());
        mPrize.Width = 92;
    }
}
