using System.Collections.Concurrent;
using System.Reflection;
namespace Cubegrove.Engine.Tree;

[Flags]
enum Hook { Created = 1, Shown = 2, Started = 4, FixedUpdate = 8, Update = 16, LateUpdate = 32, Hidden = 64, Destroyed = 128 }

/// <summary>
/// Finds out which hooks a class overrides, so that only those are called. A board can have two thousand nodes, of which
/// only a hundred have something to do in each step.
/// </summary>
static class OverriddenHooks
{
    static readonly ConcurrentDictionary<Type, Hook> Known = [];

    public static Hook Of(Type type) => Known.GetOrAdd(type, static type =>
        Enum.GetValues<Hook>().Where(hook => IsOverridden(type, $"On{hook}")).Aggregate((Hook)0, (all, hook) => all | hook));

    static bool IsOverridden(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
