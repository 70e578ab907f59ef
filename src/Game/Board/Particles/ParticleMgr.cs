using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>Plays short effects, and pools their nodes for reuse.</summary>
public sealed class ParticleMgr
{
    const int HighestLayer = 4;

    /// <summary>Converts a particle layer, from 0 to 4, to a drawing layer. All of them are in front of the pieces.</summary>
    public static int SortingLayer(int layer) => 1 + Math.Clamp(layer, 0, HighestLayer);

    readonly Dictionary<string, Template> effects = [];
    readonly Dictionary<string, EntryPool<ParticleObject>> pools = [];
    Node? root;

    public static ParticleMgr Instance => RunningGame.Get<ParticleMgr>();

    /// <summary>Plays an effect from content/effects by its name.</summary>
    /// <param name="colour">Colour of the parts that have no colour of their own.</param>
    public Node? PlayAtPos(Vector2 position, Node parent, string effect, float seconds, int layer, EColorType colour = EColorType.none)
    {
        var instance = PlayAtPos(position, parent, Of(effect), seconds, layer)?.instance;
        if (instance is Effect played) played.Tint = LightOf(colour);
        return instance;
    }

    /// <summary>Returns the RGB colour of the effects for a cube colour.</summary>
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

    /// <summary>Returns an effect to its pool. Does nothing if the pool was cleared in the meantime.</summary>
    public void Recycle(ParticleObject entry)
    {
        if (entry.template != null && pools.TryGetValue(entry.template.Name, out var pool)) pool.Release(entry);
    }

    /// <summary>Creates copies of an effect in advance, so that its first use is as fast as the others.</summary>
    public void Prewarm(string effect, int count, int layer)
    {
        ParticleObject[] made = [.. Enumerable.Range(0, count).Select(_ => Spawn(Of(effect), GetRoot(), 0, 0, layer, 0))];
        foreach (var entry in made) Recycle(entry);
    }

    public int CountWaiting => pools.Values.Sum(pool => pool.Count);

    /// <summary>Clears all pools. Effects that are playing end with their scene.</summary>
    public void ClearAll()
    {
        pools.Clear();
        root?.Destroy();
        root = null;
    }

    /// <summary>Returns the parent of all pooled nodes. It doesn't belong to a scene.</summary>
    public static Node GetRoot()
    {
        var manager = Instance;
        if (manager.root is null or { Destroyed: true })
            RunningGame.Current.Screen.Add(manager.root = new Space(1) { Name = "ParticleRoot" });
        return manager.root;
    }
}
