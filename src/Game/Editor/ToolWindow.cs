namespace Cubegrove.Game.Editor;

/// <summary>Base of the windows of developers and designers. Their words are not translated.</summary>
public abstract class ToolWindow : WindowBase
{
    protected ToolWindow(string title)
    {
        mTextTitle.Show(title);
        HasTitle = true;
    }
}
