using System.Numerics;
namespace Cubegrove.Game.App;

/// <summary>Extension methods that call the <see cref="ObjectPool"/>.</summary>
public static class PoolExtensions
{
    public static Node Spawn(this Template template, Node parent, Vector2 position = default, float turn = 0) =>
        ObjectPool.Spawn(template, parent, position, turn);

    public static T Spawn<T>(this Template template, Node parent, Vector2 position = default, float turn = 0) where T : Node =>
        (T)ObjectPool.Spawn(template, parent, position, turn);

    public static void CreatePool(this Template template, int count = 0) => ObjectPool.CreatePool(template, count);
    public static void Recycle(this Node copy) => ObjectPool.Recycle(copy);
}
