namespace Cubegrove.Game.App;

/// <summary>Base of windows that only say something: a title, a text, and one button that goes on.</summary>
public abstract class TipWindow : WindowBase
{
    protected readonly Text mTextDesc;
    readonly TextButton mButtonContinue;

    /// <param name="shown">Pictures between the title and the text.</param>
    protected TipWindow(string title, string text = "", string button = "Continue", params ReadOnlySpan<Node> shown) : base(title) =>
        Fill([.. shown, mTextDesc = Paragraph(text, Large), Buttons(mButtonContinue = Button(Green, button, size: Large))]);

    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonContinue.Clicked += OnClose;
    }
}
