using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>Plays short effects, such as a bursting cube. Their nodes are kept in pools and used again.</summary>
public sealed class ParticleMgr
{
    const int HighestLayer = 4;

    /// <summary>Converts a layer of effects, from 0 to 4, to a layer for drawing. All of them are in front of the pieces.</summary>
    public static int SortingLayer(int layer) => 1 + Math.Clamp(layer, 0, HighestLayer);

    readonly Dictionary<string, Template> effects = [];
    readonly Dictionary<string, EntryPool<ParticleObject>> pools = [];
    Node? root;

    public static ParticleMgr Instance => RunningGame.Get<ParticleMgr>();

    /// <summary>Plays an effect from content/effects by its name.</summary>
    /// <param name="colour">Colour for those parts of the effect that have none in its file.</param>
    public Node? PlayAtPos(Vector2 position, Node parent, string effect, float seconds, int layer, EColorType colour = EColorType.none)
    {
        var instance = PlayAtPos(position, parent, Of(effect), seconds, layer)?.instance;
        if (instance is Effect played) played.Tint = LightOf(colour);
        return instance;
    }

    /// <summary>Returns the RGB colour in which the effects of such a cube are drawn.</summary>
    public static uint LightOf(EColorType colour) => colour switch
    {
        EColorType.yellow => 0xffe63c,
        EColorType.red => 0xff4a46,
        EColorType.blue => 0x3cb4ff,
        EColorType.green => 0x6ae64e,
        EColorType.purple => 0xbc78ff,
        EColorType.orange => 0xff9c34,
        _ => 0xffffff,
    };

    public ParticleObject? PlayAtPos(Vector2 position, Node parent, Template? template, float lifetime, int layer)
    {
        if (template != null) return Spawn(template, parent, position.X, position.Y, layer, lifetime);
        Log.Error("ParticleMgr.PlayAtPos, invalid prefab null");
        return null;
    }

    Template Of(string effect)
    {
        if (!effects.TryGetValue(effect, out var template)) effects[effect] = template = new(effect, () => new Effect(effect));
        return template;
    }

    public ParticleObject Spawn(Template template, Node parent, float x, float y, int layer, float lifetime)
    {
        if (!pools.TryGetValue(template.Name, out var pool)) pools[template.Name] = pool = new();
        var entry = pool.Get();
        entry.Init(template, parent, x, y, SortingLayer(layer), lifetime);
        return entry;
    }

    /// <summary>Ends an effect and returns it to its pool. Does nothing if the pools were cleared after it started.</summary>
    public void Recycle(ParticleObject entry)
    {
        if (entry.template != null && pools.TryGetValue(entry.template.Name, out var pool)) pool.Release(entry);
    }

    /// <summary>Creates copies of an effect in advance, because its first use would otherwise be slow.</summary>
    public void Prewarm(string effect, int count, int layer)
    {
        ParticleObject[] made = [.. Enumerable.Range(0, count).Select(_ => Spawn(Of(effect), GetRoot(), 0, 0, layer, 0))];
        foreach (var entry in made) Recycle(entry);
    }

    /// <summary>Number of effects in the pools, without those that are playing.</summary>
    public int CountWaiting => pools.Values.Sum(pool => pool.Count);

    /// <summary>Clears all pools. Effects that are playing end with their scene.</summary>
    public void ClearAll()
    {
        pools.Clear();
        root?.Destroy();
        root = null;
    }

    /// <summary>Returns the parent of all nodes in the pools. It isn't part of a scene, so they survive a change of the scene.</summary>
    public static Node GetRoot()
    {
        var manager = Instance;
        if (manager.root is null or { Destroyed: true })
            RunningGame.Current.Screen.Add(manager.root = new Space(1) { Name = "ParticleRoot" });
        return manager.root;
    }
}
