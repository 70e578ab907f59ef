namespace Cubegrove.Game.Events;

partial class SpaceMissionDetailWindow
{
    readonly Node[] mObj_List;
    readonly Text mText_1 = Label(Violet, "SpaceMissionInfoDesc1", Large), mText_2 = Label(Violet, "SpaceMissionInfoDesc2", Large);
    readonly Bar mImageProgress = Bar();
    readonly Picture[] mTicks;
    readonly Button[] mButtonBoxes;

    public SpaceMissionDetailWindow()
    {
        foreach (var text in (Text[])[mText_1, mText_2]) (text.Lines, text.Width) = (3, 620);
        string[] planets = ["space/planet-moon", "space/planet-mars", "space/planet-saturn"];
        mTicks = [.. planets.Select(static _ => Picture("ui/check", Large))];
        mButtonBoxes = [.. planets.Select(static (_, stage) => PictureButton(SpaceMissionManager.PrizeOf(stage).Chest, Huge))];
        mBG = new Darkness();
        mObj_List =
        [
            new Picture("ui/ribbon-red") { Width = 500 }.With(Label(Violet, "SpaceMissionTittle", Huge)),
            mText_1,
            Grid(planets.Length, [.. planets.Select((planet, stage) => Column(
                new Picture(planet) { Width = 200 }.With(mTicks[stage].At(BottomRight, over: -30)),
                Label(Violet, SpaceMissionWindow.NameOf(stage), Large),
                mButtonBoxes[stage]))]),
            mImageProgress,
            mText_2,
        ];
        Add(mBG);                                            // it stays as large as it is when the others leave
        FillStage(Column(mObj_List).Gap(Large), Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }
}
