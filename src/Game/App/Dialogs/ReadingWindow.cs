namespace Cubegrove.Game.App;

/// <summary>Base of windows that only show information, such as rules or news, with a button that closes them.</summary>
public abstract class ReadingWindow : WindowBase
{
    protected ReadingWindow(string title, string button, params ReadOnlySpan<Node> parts) : base(title)
    {
        var mButtonContinue = Button(Green, button, size: Large);
        mButtonContinue.Clicked += OnClose;
        Fill([.. parts, Buttons(mButtonContinue)]);
    }
}
