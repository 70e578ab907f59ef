using System.Collections.Frozen;
namespace Cubegrove.Game.App;

/// <summary>
/// The register of all windows. Each name is that of a class: a window is registered by being written, and until then its name stands here alone.
/// </summary>
public static partial class UIRefManager
{
    static readonly FrozenDictionary<string, Template?> templates = Names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).ToFrozenDictionary(name => name, Written);

    static Template? Written(string name) =>
        typeof(WindowBase).Assembly.GetTypes().FirstOrDefault(type => type.Name == name && type.IsSubclassOf(typeof(WindowBase))) is { } type
            ? new(name, () => (WindowBase)Activator.CreateInstance(type)!)
            : null;

    /// <summary>Nothing while the window isn't written. A name that no window will ever have is a mistake.</summary>
    public static Template? Find(string name) => templates[name];
}
