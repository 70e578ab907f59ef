namespace Cubegrove.Game.Events;

partial class SkyRaceWindow
{
    readonly SkyRaceElement[] mElementList = [.. Enumerable.Range(0, Racers).Select(static lane => new SkyRaceElement(lane))];
    readonly Badge mTextEndLine = new(Red, "SkyRaceEndlineDesc", "")
    {
        Floats = true, Anchor = new(SkyRaceElement.Line, 0), Position = new(0, 14),
    };

    public SkyRaceWindow() : base("SkyRaceTittle", SkyRaceManager.Instance) => FillScene("sky-race/sky", EffectLayer("sky-air"),
        new Node { Wide = true }.With(Countdown.New(SkyRaceManager.Instance.GetRemainingSeconds), mButtonDetail.In(Right)),
        mState,
        Column(mElementList).Joined().Wide().Tall().With(mTextEndLine, mLoading));
}
