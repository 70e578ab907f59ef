namespace Cubegrove.Game.App;

/// <summary>
/// Base of the classes that add the scenes and windows of one folder to the <see cref="Gallery"/>. They call Scene and Window in their
/// constructors. The gallery finds these classes automatically.
/// </summary>
public abstract class Samples
{
    /// <summary>Drawing order of a sample window: in front of windows that the scene behind it opens by itself.</summary>
    const int OverTheScene = 1000;

    internal readonly Dictionary<string, Action<int>> Scenes = [];
    internal readonly Dictionary<string, Func<Node, WindowBase>> Windows = [];

    /// <summary>Adds a scene. The function receives the number of the level, which it may ignore.</summary>
    protected void Scene(string name, Action<int> open) => Scenes.Add(name, open);

    /// <summary>Adds a window under the name of its class.</summary>
    /// <param name="show">Fills the window after it is opened.</param>
    /// <param name="variant">Suffix of the name, if there are several samples of one window.</param>
    /// <param name="before">Prepares the data that the window reads when it opens.</param>
    protected void Window<T>(Action<T>? show = null, string variant = "", Action? before = null) where T : WindowBase, new() =>
        Windows.Add(variant == "" ? typeof(T).Name : $"{typeof(T).Name}-{variant}", on =>
        {
            before?.Invoke();
            var window = new T();
            window.Order ??= OverTheScene;
            on.Add(window);
            show?.Invoke(window);
            return window;
        });
}
