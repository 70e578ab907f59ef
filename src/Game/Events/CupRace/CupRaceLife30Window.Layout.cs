namespace Cubegrove.Game.Events;

partial class CupRaceLife30Window
{
    readonly Node[] mObj_List;
    readonly Text mTextStart = Label(Violet, "CupRaceStartedDesc", Large);

    public CupRaceLife30Window()
    {
        (mBG, mTextStart.Lines, mTextStart.Width) = (new Darkness(), 3, 560);
        mObj_List =
        [
            new Picture("ui/ribbon-red") { Width = 500 }.With(Label(Violet, "CupTittle", Huge)),
            new Picture("cup-race/podium") { Width = 560 },
            new Picture("zvq_heart_Infinite") { Width = 130 }.With(Label(Violet, size: Huge).Show("30m").At(Bottom, over: 20)),
            mTextStart,
        ];
        Add(mBG);                                            // it stays as large as it is when the others leave
        FillStage(Column(mObj_List).Gap(Large), Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }
}
