namespace Cubegrove.Game.Events;

partial class SkyRaceElement
{
    /// <summary>Position of the finish line, as a fraction of the lane. There is room for a plane beyond it.</summary>
    public const float Line = .72f;
    const float PlaneWidth = 164;

    readonly Picture mBG = new Picture("sky-race/lane").Wide().Tall(), mPropeller, mTrail;
    readonly SeatedCharacter mPlane;

    public SkyRaceElement(int lane) : base(upwards: false, secondsPerWin: .3f, nearLine: .57f)
    {
        Tall = true;
        mPlaneGroup.Width = PlaneWidth;
        mPlaneGroup.Add(
            new Node().With(
                mTrail = new Picture("sky-race/trail") { Width = 170, Alpha = 0 }.At(Left, over: 150),
                mPlane = new($"sky-race/plane-{lane}", PlaneWidth, head: .4f),
                mPropeller = new("sky-race/propeller") { Height = 74, Floats = true, Anchor = new(1, .5f), Position = new(2, -20) },
                mTextRaceNum.At(Left, over: 4)),
            mTextName);
        Fill(
            mBG,
            new Picture("sky-race/finish") { Width = 34, Tall = true, Anchor = new(Line, 0) },
            new Node { Wide = true, Tall = true, Pad = new(14, 0) }.With(mPrizeElement, mPlaneGroup));
    }
}
