namespace Cubegrove.Game.Map;

/// <summary>Shows the chapter list in a separate window.</summary>
public sealed class ChapterWindow : WindowBase
{
    readonly ChapterList mContent = new();

    public ChapterWindow() : base("Episode")
    {
        Fill(mContent);
        BuildAs(Form.Page);
    }

    protected override void PopIn() => DropIn();

    protected override void OnShown()
    {
        mContent.Refresh();
        mContent.ScrollToOpen();
    }

    protected override void OnClose()
    {
        PlayClick();
        DropOut();
    }
}
