namespace Cubegrove.Game.App;

/// <summary>Base of windows that stand freely over the darkened game: their parts come one after the other, and a tap anywhere leads on.</summary>
public abstract class RevealWindow : WindowBase
{
    const float Shade = .85f;

    readonly Node[] mObj_List;

    protected RevealWindow(string title, params ReadOnlySpan<Node> parts)
    {
        mBG = new Darkness();
        mObj_List = [new Picture("ui/ribbon-red") { Width = 500 }.With(Label(Violet, title, Huge)), .. parts];
        Add(mBG);                                            // it stays as large as it is when the others leave
        FillStage(Column(mObj_List).Gap(Large), Label(Violet, "TapToContinue", Large).At(Bottom, over: -70));
    }

    protected override void OnCreated() => ButtonListener.Get(mBG, scaleOnPress: false).onClick = _ => OnClose();

    protected override void OnShown()
    {
        mBG.Alpha = 0;
        mBG.FadeTo(Shade, .3f);
        GameUtils.Reveal(mObj_List);
    }
}
