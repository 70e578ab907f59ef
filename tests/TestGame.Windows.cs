using Cubegrove.Game.App;
namespace Cubegrove.Tests;

partial class TestGame
{
    /// <summary>Names of all open windows, in the order of their creation.</summary>
    public IEnumerable<string> Windows => from window in Screen.All<WindowBase>() where window.Shown select window.Name;

    /// <summary>Opens a window, sets it up, and advances the game by this number of steps.</summary>
    public T Open<T>(Action<T>? setup = null, int steps = 1) where T : WindowBase, new()
    {
        if (PanelHelper.Instance == null) Screen.Add(new PanelHelper());
        T window = null!;
        PanelHelper.ShowPanel<T>(shown =>
        {
            window = shown;
            setup?.Invoke(window);
        });
        Step(steps);
        return window;
    }

    public string Localise(string key) => game.Assets.Words.Localise(key, []);

    /// <summary>Advances the game until the window is open or closed. Fails after half a minute.</summary>
    public void WaitFor(string window, bool isOpen = true)
    {
        for (var i = 0; i < 30 * 60 && Windows.Contains(window) != isOpen; i++) Step();
        if (Windows.Contains(window) != isOpen)
            throw new TimeoutException($"{window} has not {(isOpen ? "opened" : "closed")}; open are {string.Join(", ", Windows)}.");
    }
}
