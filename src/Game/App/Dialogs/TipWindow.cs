namespace Cubegrove.Game.App;

/// <summary>Base of windows with a title, a text and one button, which is the only way to close them.</summary>
public abstract class TipWindow : ReadingWindow
{
    protected readonly Text mTextDesc;

    /// <param name="pictures">Pictures between the title and the text.</param>
    protected TipWindow(string title, string text = "", string button = "Continue", params ReadOnlySpan<Node> pictures)
        : this(title, Paragraph(text, Large), button, pictures) { }

    TipWindow(string title, Text text, string button, ReadOnlySpan<Node> pictures) : base(title, button, [.. pictures, text]) =>
        (mTextDesc, mButtonClose.Active) = (text, false);
}
