using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Keeps nodes that are not needed at present, so that they can be used again. Each scene has a pool of its own.</summary>
public sealed class ObjectPool : Node
{
    readonly Dictionary<Template, Queue<Node>> pooledObjects = [];
    readonly Dictionary<Node, Template> spawnedObjects = [];

    public static ObjectPool Instance
    {
        get
        {
            if (RunningGame.Find<ObjectPool>() is { } pool) return pool;
            (RunningGame.Current.Scenes.Latest ?? RunningGame.Current.Screen).Add(pool = new() { Name = "ObjectPool", Floats = true });
            return pool;
        }
    }

    /// <summary>Creates a pool for the copies of a template, and this many copies in advance.</summary>
    public static void CreatePool(Template template, int count = 0)
    {
        var pool = Instance;
        if (!pool.pooledObjects.TryAdd(template, new())) return;
        for (var i = 0; i < count; i++) pool.Keep(template.Make(), template);
    }

    /// <summary>Returns a copy of a template: one from the pool, or a new one if there is none.</summary>
    public static Node Spawn(Template template, Node parent, Vector2 position = default, float turn = 0)
    {
        var pool = Instance;
        Node? copy = null;
        if (pool.pooledObjects.TryGetValue(template, out var free))
            while (copy is null or { Destroyed: true } && free.TryDequeue(out var next)) copy = next;
        if (copy is null or { Destroyed: true }) copy = template.Make();
        (copy.Position, copy.Turn) = (position, turn);
        parent.Add(copy);
        copy.Active = true;
        if (free != null) pool.spawnedObjects[copy] = template;
        return copy;
    }

    /// <summary>Returns a copy to the pool; destroys it if its template has none.</summary>
    public static void Recycle(Node copy)
    {
        if (Instance.spawnedObjects.Remove(copy, out var template)) Instance.Keep(copy, template);
        else copy.Destroy();
    }

    void Keep(Node copy, Template template)
    {
        copy.Active = false;
        Add(copy);
        pooledObjects[template].Enqueue(copy);
    }

    public static bool IsSpawned(Node copy) => Instance.spawnedObjects.ContainsKey(copy);
    public static IEnumerable<Node> GetPooled(Template template) => Instance.pooledObjects.GetValueOrDefault(template) ?? [];

    public static IEnumerable<Node> GetSpawned(Template template) =>
        Instance.spawnedObjects.Where(spawned => spawned.Value == template).Select(spawned => spawned.Key);

    /// <summary>Destroys the unused copies. Copies in use stay, and return to the pool later.</summary>
    public static void DestroyPooled(Template template)
    {
        if (!Instance.pooledObjects.TryGetValue(template, out var free)) return;
        while (free.TryDequeue(out var copy)) copy.Destroy();
    }
}
