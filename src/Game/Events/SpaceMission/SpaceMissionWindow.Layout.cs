namespace Cubegrove.Game.Events;

partial class SpaceMissionWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info"), mButtonPlanet = new("space/planet-moon") { Width = 380 };
    readonly Text mTextDesc = Label(Violet), mTextTitle_2 = Golden(Huge);
    readonly SpaceMissionElement[] mElementList = Many<SpaceMissionElement>(Racers);
    readonly Backdrop mBG_Stage = new("space/moon");

    public SpaceMissionWindow() : base("SpaceMission1") => FillScene(new Node { Wide = true, Tall = true }.With(mBG_Stage, Air("space-air")),
        new Node { Wide = true }.With(mButtonPlanet.With(mTextTitle_2), Countdown.New(static () => 42_000).In(TopLeft), mButtonDetail.In(TopRight)),
        Grid(Racers, mElementList).Tall(),
        Toast(mTextDesc));
}
