using System.Collections.Frozen;
namespace Cubegrove.Game.App;

/// <summary>
/// The register of all windows. Each name is that of a class: a window is registered by being written, and until then its name stands here alone.
/// A draft doesn't count as written.
/// </summary>
public static partial class UIRefManager
{
    static readonly FrozenDictionary<string, Template?> templates = Names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).ToFrozenDictionary(name => name, Written);

    static Template? Written(string name) =>
        typeof(WindowBase).Assembly.GetTypes().FirstOrDefault(type => type.Name == name && type.IsSubclassOf(typeof(WindowBase)) && !type.IsDefined(typeof(DraftAttribute), inherit: false)) is { } type
            ? new(name, () => (WindowBase)Activator.CreateInstance(type)!)
            : null;

    /// <summary>Nothing while the window isn't written. A name that no window will ever have is a mistake.</summary>
    public static Template? Find(string name) => templates[name];
}

/// <summary>
/// On a window that looks finished but does nothing yet. Players don't meet it: the game goes on as if it weren't written, while samples and pictures show it.
/// Whoever writes what it does takes the mark away.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class DraftAttribute : Attribute;
