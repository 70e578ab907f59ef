using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Water. A stone that has fallen into it no longer hurts the dog.</summary>
public sealed class Water : Node
{
    public Water(float left, float right, float top, float height)
    {
        var size = new Vector2(right - left, height);
        (Position, Order) = (new((left + right) / 2, top - height / 2), 5);
        Add(new Sprite("stories/water") { Size = size });
        Attach(new Solid(SolidLayer.SmallGameWater, size) { IsSensor = true });
    }
}
