namespace Cubegrove.Game.App;

/// <summary>Opens windows by name. None is there yet: it remembers what was asked for, and whoever asked goes on without the window.</summary>
public sealed class PanelHelper
{
    public static PanelHelper Instance => RunningGame.Get<PanelHelper>();

    public List<string> Asked { get; } = [];

    public void ShowPanel(string window, Action<Node>? onShown = null, Action? onMissing = null)
    {
        Asked.Add(window);
        onMissing?.Invoke();
    }

    public void HidePanel(string window) { }
    public Node? GetPanel(string window) => null;
}
