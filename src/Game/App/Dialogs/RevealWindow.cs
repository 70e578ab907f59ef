namespace Cubegrove.Game.App;

/// <summary>Base of windows without a panel, whose parts appear one after the other. A tap anywhere closes them.</summary>
public abstract class RevealWindow : WindowBase
{
    const float Shade = .85f;

    readonly Node[] mObj_List;

    protected RevealWindow(string title, params ReadOnlySpan<Node> parts)
    {
        mBG = new Darkness();
        mObj_List = [new Picture("ui/ribbon-red") { Width = 500 }.With(Label(Violet, title, Huge)), .. parts];
        Add(mBG);                                            // outside the panel, so that it keeps its size when the parts move away
        FillStage(Column(mObj_List).Gap(Large), Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }

    protected override void OnCreated() => CloseOnAnyTap();

    protected override void OnShown()
    {
        mBG.Alpha = 0;
        mBG.FadeTo(Shade, .3f);
        GameUtils.Reveal(mObj_List);
    }
}
