using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
namespace Cubegrove.Game.MiniGames;

/// <summary>What a solid is to those that touch it.</summary>
public enum SolidLayer { Plain, Ground, Stick, StickBlock, SmallGameDog, SmallGameFail, SmallGameWater }

/// <summary>Gives its node a body that others of the story can touch. It lies about the node's position, and turns with it.</summary>
public sealed class Solid(SolidLayer layer, Vector2 size) : Behaviour
{
    public SolidLayer Layer => layer;
    public Vector2 Size => size;
    /// <summary>Where its middle lies, seen from the node.</summary>
    public Vector2 Middle { get; init; }
    public bool IsRound { get; init; }
    /// <summary>It is felt, but stops nobody.</summary>
    public bool IsAir { get; init; }
    /// <summary>It falls and rolls, and takes its node along. All others are led by their nodes.</summary>
    public bool Falls { get; init; }

    internal Body? Body;

    /// <summary>Where a point of the story lies, as the solid sees it: from its middle, along its sides.</summary>
    public Vector2 Inside(Vector2 point) => Angles.Turned(point - Node.Position, -Node.Turn) - Middle;

    public float DistanceTo(Vector2 point) => Vector2.Max(Vector2.Abs(Inside(point)) - size / 2, default).Length();

    protected override void OnShown() => Node.Nearest<Story>()!.Bodies.Add(this);
    protected override void OnHidden() => Node.Nearest<Story>()!.Bodies.Remove(this);
}
