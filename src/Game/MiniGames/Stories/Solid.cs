using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Kind of solid. Decides what happens to other solids that touch it: see <see cref="Contacts"/>. SmallGameFail is for dangers, such as
/// wolves and fire.
/// </summary>
public enum SolidLayer { Plain, Ground, Stick, StickBlock, SmallGameDog, SmallGameFail, SmallGameWater }

/// <summary>Adds a node to the physics of the story, with a rectangular or round body that moves and turns with the node.</summary>
public sealed class Solid(SolidLayer layer, Vector2 size) : Behaviour
{
    public SolidLayer Layer => layer;
    public Vector2 Size => size;
    /// <summary>Position of the body's middle, relative to the node.</summary>
    public Vector2 Offset { get; init; }
    public bool IsRound { get; init; }
    /// <summary>True if other solids can pass through this one. The contacts are still reported.</summary>
    public bool IsSensor { get; init; }
    /// <summary>
    /// True if the physics move the solid: it falls and rolls, and its node follows. All other solids follow their nodes.
    /// </summary>
    public bool Falls { get; init; }

    internal Body? Body;

    /// <summary>Converts a point of the story to coordinates relative to the middle and the sides of the solid.</summary>
    public Vector2 ToLocal(Vector2 point) => Angles.Rotate(point - Node.Position, -Node.Turn) - Offset;

    public float DistanceTo(Vector2 point) => Vector2.Max(Vector2.Abs(ToLocal(point)) - size / 2, default).Length();

    protected override void OnShown() => Node.Nearest<Story>()!.Physics.Add(this);
    protected override void OnHidden() => Node.Nearest<Story>()!.Physics.Remove(this);
}
