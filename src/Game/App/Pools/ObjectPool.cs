using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Keeps unused copies of templates hidden, to reuse them. Belongs to the scene in which it is first used.</summary>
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

    /// <summary>Creates a pool for a template, with a number of copies. Recycled copies of the template then return to it.</summary>
    public static void CreatePool(Template template, int count = 0)
    {
        var pool = Instance;
        if (!pool.pooledObjects.TryAdd(template, new())) return;
        for (var i = 0; i < count; i++) pool.Keep(template.Make(), template);
    }

    /// <summary>Returns an unused or new copy of a template. Without a pool for the template, recycling destroys the copy.</summary>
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
