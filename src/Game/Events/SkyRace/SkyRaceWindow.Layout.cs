namespace Cubegrove.Game.Events;

partial class SkyRaceWindow
{
    readonly Button mButtonDetail = RoundButton(Blue, "ui/info");
    readonly Text mTextDesc = Label(Violet, "SkyRaceRankDesc");
    readonly Badge mTextEndLine = new(Red, "SkyRaceEndlineDesc", "") { Floats = true, Anchor = new(1, 0), Position = new(-64, 14) };
    readonly SkyRaceElement[] mElementList = Many<SkyRaceElement>(Racers);

    public SkyRaceWindow() : base("SkyRaceTittle") => FillScene("sky-race/sky", Air("sky-air"),
        new Node { Wide = true }.With(Countdown.New(static () => 77_000), mButtonDetail.In(Right)),
        Toast(mTextDesc),
        Column(mElementList).Joined().Wide().Tall().With(mTextEndLine));
}
