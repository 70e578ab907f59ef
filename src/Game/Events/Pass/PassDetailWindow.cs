namespace Cubegrove.Game.Events;

/// <summary>The pass in four pictures.</summary>
public sealed class PassDetailWindow : WindowBase
{
    readonly Node[] mObj_List;

    public PassDetailWindow()
    {
        mBG = new Darkness();
        mObj_List =
        [
            new Picture("ui/ribbon-red") { Width = 500 }.With(Label(Violet, "PassTitle", Huge)),
            Step("ui/pass-ticket", "PassDetail_1"), Step("daily/gift-1", "PassDetail_2"), Step("ui/crown-1", "PassDetail_3"), Step("pass/bank", "PassDetail_4"),
        ];
        Add(mBG);
        FillStage(Column(mObj_List).Gap(Large), Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }

    static Flow Step(string picture, string says)
    {
        var text = Label(Violet, says, Large).Left();
        text.Lines = 3;
        var step = Row(new Picture(picture) { Width = 150 }, text).Gap(Large);
        step.Width = 640;
        return step;
    }

    protected override void OnCreated() => ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => OnClose();

    protected override void OnShown()
    {
        mBG.Alpha = 0;
        mBG.FadeTo(.85f, .3f);
        GameUtils.Reveal(mObj_List);
    }
}
