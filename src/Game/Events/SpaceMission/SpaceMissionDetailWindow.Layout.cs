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
        var stages = SpaceMissionManager.Stages;
        mTicks = [.. stages.Select(static _ => Picture("ui/check", Large))];
        mButtonBoxes = [.. stages.Select(static stage => PictureButton(stage.Prize.Chest, Huge))];
        mBG = new Darkness();
        mObj_List =
        [
            new Picture("ui/ribbon-red") { Width = 500 }.With(Label(Violet, "SpaceMissionTittle", Huge)),
            mText_1,
            Grid(stages.Count, [.. stages.Select((stage, i) => Column(
                new Picture($"space/planet-{stage.Planet}") { Width = 200 }.With(mTicks[i].At(BottomRight, over: -30)),
                Label(Violet, stage.Name, Large),
                mButtonBoxes[i]))]),
            mImageProgress,
            mText_2,
        ];
        Add(mBG);                                            // it stays as large as it is when the others leave
        FillStage(Column(mObj_List).Gap(Large), Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }
}
