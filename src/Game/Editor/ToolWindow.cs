namespace Cubegrove.Game.Editor;

/// <summary>Base of the windows for developers and designers. Their texts are not translated.</summary>
public abstract class ToolWindow : WindowBase
{
    protected ToolWindow(string title)
    {
        mTextTitle.Show(title);
        HasTitle = true;
    }

    /// <summary>Creates a button that closes the window and then does something.</summary>
    protected ToolButton CloseAnd(string icon, string name, Action act) => new(icon, name, () =>
    {
        Active = false;
        act();
    });
}
