using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Keeps what was made from a template, hidden, for the next time. It lives with the scene in which it was first asked for.</summary>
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

    /// <summary>From now on what is made from this template comes back here; so many copies wait at once.</summary>
    public static void CreatePool(Template template, int count = 0)
    {
        var pool = Instance;
        if (!pool.pooledObjects.TryAdd(template, new())) return;
        for (var i = 0; i < count; i++) pool.Keep(template.Make(), template);
    }

    /// <summary>A free copy, or a new one. Without a pool it belongs to nobody and will be destroyed when it is recycled.</summary>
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
    public static IEnumerable<Node> GetSpawned(Template template) => Instance.spawnedObjects.Where(spawned => spawned.Value == template).Select(spawned => spawned.Key);

    /// <summary>Destroys the copies that wait. Those that are in use stay, and still come back.</summary>
    public static void DestroyPooled(Template template)
    {
        if (!Instance.pooledObjects.TryGetValue(template, out var free)) return;
        while (free.TryDequeue(out var copy)) copy.Destroy();
    }
}
