using System.Collections.Frozen;
namespace Cubegrove.Game.App;

/// <summary>Creates windows by the names of their classes. Knows all window classes of the game without a list of them.</summary>
public static class UIRefManager
{
    static readonly FrozenDictionary<string, Template> templates = typeof(WindowBase).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(WindowBase)) && type.GetConstructor([]) != null && !type.IsAbstract)
        .ToFrozenDictionary(
            static type => type.Name,
            static type => new Template(type.Name, () => (WindowBase)Activator.CreateInstance(type)!));

    public static Template Find(string name) => templates[name];
}
