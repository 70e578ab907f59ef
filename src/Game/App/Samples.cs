namespace Cubegrove.Game.App;

/// <summary>What one folder puts into the <see cref="Gallery"/>, which finds all such classes by itself. Their constructors name scenes and windows.</summary>
public abstract class Samples
{
    /// <summary>The scene behind it may open windows of its own.</summary>
    const int OverTheScene = 1000;

    internal readonly Dictionary<string, Action<int>> Scenes = [];
    internal readonly Dictionary<string, Func<Node, WindowBase>> Windows = [];

    /// <summary>A scene that needs no level may ignore its number.</summary>
    protected void Scene(string name, Action<int> open) => Scenes.Add(name, open);

    /// <summary>A window by the name of its class. A second look at the same one needs a word of its own. "Before" is for what the window itself asks for.</summary>
    protected void Window<T>(Action<T>? show = null, string look = "", Action? before = null) where T : WindowBase, new() =>
        Windows.Add(look == "" ? typeof(T).Name : $"{typeof(T).Name}-{look}", on =>
        {
            before?.Invoke();
            var window = new T();
            window.Order ??= OverTheScene;
            on.Add(window);
            show?.Invoke(window);
            return window;
        });
}
