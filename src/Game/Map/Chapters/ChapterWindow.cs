namespace Cubegrove.Game.Map;

/// <summary>The same as a window.</summary>
public sealed class ChapterWindow : WindowBase
{
    readonly ChapterList mContent = new();

    public ChapterWindow() : base("Episode")
    {
        Fill(mContent);
        Dress(Form.Page);
    }

    protected override void OnShown()
    {
        mContent.Refresh();
        mContent.ScrollToOpen();
    }
}
