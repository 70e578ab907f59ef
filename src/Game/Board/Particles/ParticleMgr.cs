using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>Plays the short effects of the board, and keeps those that are over for the next time.</summary>
public sealed class ParticleMgr
{
    const int HighestLayer = 4;

    /// <summary>Layers of particles, 0 to 4, lie in front of all pieces.</summary>
    public static int SortingLayer(int layer) => 1 + Math.Clamp(layer, 0, HighestLayer);

    readonly Dictionary<string, Template> effects = [];
    readonly Dictionary<string, EntryPool<ParticleObject>> pools = [];
    Node? root;

    public static ParticleMgr Instance => RunningGame.Get<ParticleMgr>();

    /// <summary>An effect of content/effects by its name.</summary>
    /// <param name="colour">For the parts of the effect that have none of their own.</param>
    public Node? PlayAtPos(Vector2 position, Node parent, string effect, float seconds, int layer, EColorType colour = EColorType.none)
    {
        var instance = PlayAtPos(position, parent, Of(effect), seconds, layer)?.instance;
        if (instance is Effect played) played.Tint = LightOf(colour);
        return instance;
    }

    /// <summary>The colour of the splinters of a cube, and of its light.</summary>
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

    /// <summary>One whose pool was cleared meanwhile belongs to nobody.</summary>
    public void Recycle(ParticleObject entry)
    {
        if (entry.template != null && pools.TryGetValue(entry.template.Name, out var pool)) pool.Release(entry);
    }

    /// <summary>So many copies wait from the start, so that the first blast costs no more than the others.</summary>
    public void Prewarm(string effect, int count, int layer)
    {
        ParticleObject[] made = [.. Enumerable.Range(0, count).Select(_ => Spawn(Of(effect), GetRoot(), 0, 0, layer, 0))];
        foreach (var entry in made) Recycle(entry);
    }

    public int CountWaiting => pools.Values.Sum(pool => pool.Count);

    /// <summary>Forgets all effects that wait. Those that play end with their scene.</summary>
    public void ClearAll()
    {
        pools.Clear();
        root?.Destroy();
        root = null;
    }

    /// <summary>Where copies wait, beside the scenes.</summary>
    public static Node GetRoot()
    {
        var manager = Instance;
        if (manager.root is null or { Destroyed: true }) RunningGame.Current.Screen.Add(manager.root = new Space(1) { Name = "ParticleRoot" });
        return manager.root;
    }
}
