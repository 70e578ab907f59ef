namespace Cubegrove.Game.App;

/// <summary>Base of windows with a title, a text and one button, which is the only way to close them.</summary>
public abstract class TipWindow : ReadingWindow
{
    protected readonly Text mTextDesc;

    /// <param name="shown">Pictures between the title and the text.</param>
    protected TipWindow(string title, string text = "", string button = "Continue", params ReadOnlySpan<Node> shown)
        : this(title, Paragraph(text, Large), button, shown) { }

    TipWindow(string title, Text text, string button, ReadOnlySpan<Node> shown) : base(title, button, [.. shown, text]) =>
        (mTextDesc, mButtonClose.Active) = (text, false);
}
