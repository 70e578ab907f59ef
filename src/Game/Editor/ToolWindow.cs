namespace Cubegrove.Game.Editor;

/// <summary>Base of the windows for developers and designers. Their texts are not translated.</summary>
public abstract class ToolWindow : WindowBase
{
    protected ToolWindow(string title)
    {
        mTextTitle.Show(title);
        HasTitle = true;
    }
}
