using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Meaning of a solid for others that touch it.</summary>
public enum SolidLayer { Plain, Ground, Stick, StickBlock, SmallGameDog, SmallGameFail, SmallGameWater }

/// <summary>
/// Adds a body to a node, so that others in the story can touch it. The body lies around the position of the node and turns with
/// it.
/// </summary>
public sealed class Solid(SolidLayer layer, Vector2 size) : Behaviour
{
    public SolidLayer Layer => layer;
    public Vector2 Size => size;
    /// <summary>Offset of the middle from the position of the node.</summary>
    public Vector2 Middle { get; init; }
    public bool IsRound { get; init; }
    /// <summary>True if others can pass through the solid. Contacts are still reported.</summary>
    public bool IsAir { get; init; }
    /// <summary>True if the solid falls and rolls, and moves its node. All other solids follow their nodes.</summary>
    public bool Falls { get; init; }

    internal Body? Body;

    /// <summary>Converts a point of the story to the coordinates of the solid: relative to its middle, along its sides.</summary>
    public Vector2 Inside(Vector2 point) => Angles.Turned(point - Node.Position, -Node.Turn) - Middle;

    public float DistanceTo(Vector2 point) => Vector2.Max(Vector2.Abs(Inside(point)) - size / 2, default).Length();

    protected override void OnShown() => Node.Nearest<Story>()!.StoryPhysics.Add(this);
    protected override void OnHidden() => Node.Nearest<Story>()!.StoryPhysics.Remove(this);
}
