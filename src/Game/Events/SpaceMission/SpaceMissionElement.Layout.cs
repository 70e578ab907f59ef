namespace Cubegrove.Game.Events;

partial class SpaceMissionElement
{
    readonly Picture mBG, mTrail = new("space/flame") { Width = 44, Position = new(0, 16) }, mRanking;
    readonly Node mPlaneGroup;
    readonly Friend[] rockets = [.. Enumerable.Range(0, 5).Select(static i => new Friend($"space/rocket-{i}", width: 112, head: .66f))];
    readonly Text mTextName = Label(Violet), mTextRanking;
    readonly Badge mTextRaceNum = Badge(Gold);

    public SpaceMissionElement()
    {
        (Tall, mTextName.Lines) = (true, 2);
        mPlaneGroup = Column(new Node().With(rockets).With(mTextRaceNum.At(TopRight, over: 6)), mTrail).Joined();
        Fill(
            mBG = new Picture("space/lane") { Wide = true, Tall = true },
            Column(
                new Node { Pad = new(0, 12, 0, 0) }.With(mRanking = Picture("ui/medal-1", Normal, mTextRanking = Label(Violet))),
                new Node { Wide = true, Tall = true }.With(mPlaneGroup),
                new Node { Wide = true, Height = 60, Pad = new(4, 0, 4, 6) }.With(mTextName)).Gap(Small).Wide().Tall());
    }
}
