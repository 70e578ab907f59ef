namespace Cubegrove.Tests;

partial class TestGame
{
    /// <summary>The names of those that are open, in the order in which they were made.</summary>
    public IEnumerable<string> Windows => from window in Screen.All<WindowBase>() where window.Shown select window.Name;
}
