namespace Cubegrove.Game.Events;

partial class SpaceMissionElement
{
    const float RocketWidth = 112;

    readonly Picture mBG = new Picture("space/lane").Wide().Tall(), mFlame = new("space/flame") { Width = 44 };
    readonly Node mTrail;
    readonly SeatedCharacter mRocket;

    public SpaceMissionElement(int lane) : base(upwards: true, secondsPerWin: .75f, nearLine: .5f)
    {
        (Tall, mTextName.Lines, mTextName.BreaksWords) = (true, 2, true);
        mPlaneGroup.Joined().Add(
            new Node().With(mRocket = new($"space/rocket-{lane}", RocketWidth, head: .66f), mTextRaceNum.At(TopRight, over: 6)),
            mTrail = new Node { Position = new(0, 16) }.With(mFlame));
        Fill(
            mBG,
            Column(
                new Node { Wide = true, Tall = true, Pad = new(0, 8) }.With(mPrizeElement, mPlaneGroup),
                new Node { Wide = true, Height = 60, Pad = new(4, 0, 4, 6) }.With(mTextName)).Gap(Small).Wide().Tall());
    }
}
