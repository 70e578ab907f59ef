namespace Cubegrove.Game.Events;

partial class SpaceMissionWindow
{
    readonly Button mButtonPlanet = new("space/planet-moon") { Width = 380 };
    readonly Text mTextTitle_2 = Golden(Huge);
    readonly SpaceMissionElement[] mElementList = [.. Enumerable.Range(0, Racers).Select(static lane => new SpaceMissionElement(lane))];
    readonly Backdrop mBG_Stage = new("space/moon");

    public SpaceMissionWindow() : base("SpaceMission1", SpaceMissionManager.Instance) => FillScene(
        new Node { Wide = true, Tall = true }.With(mBG_Stage, EffectLayer("space-air")),
        new Node { Wide = true }.With(
            mButtonPlanet.With(mTextTitle_2),
            Countdown.New(SpaceMissionManager.Instance.GetRemainingSeconds).In(TopLeft),
            mButtonDetail.In(TopRight)),
        new Node { Wide = true, Tall = true }.With(Grid(Racers, mElementList).Tall(), mLoading),
        mState);
}
