using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using World = nkast.Aether.Physics2D.Dynamics.World;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Physics of a story: moves all solids and reports which of them touch each other. Equal input always leads to equal movements.
/// </summary>
sealed class StoryPhysics
{
    const float Density = 1, DensityOfOthers = 50, Friction = .25f, Bounce = .15f;

    readonly World world = new(new Point(0, -12));
    readonly List<Solid> solids = [];
    readonly List<(Solid One, Solid Other, bool Begins)> touches = [];

    public StoryPhysics()
    {
        world.ContactManager.BeginContact = contact => Note(contact.FixtureA, contact.FixtureB, begins: true);
        world.ContactManager.EndContact = contact => Note(contact.FixtureA, contact.FixtureB, begins: false);
    }

    /// <summary>
    /// Stores a contact until the end of the step, because no body may be removed during a step. Returns true to allow the
    /// contact.
    /// </summary>
    bool Note(Fixture one, Fixture other, bool begins)
    {
        touches.Add(((Solid)one.Body.Tag, (Solid)other.Body.Tag, begins));
        return true;
    }

    public void Add(Solid solid)
    {
        // kinematic bodies never touch each other, so only the ground and sticks are kinematic
        var isKinematic = solid.Layer is SolidLayer.Ground or SolidLayer.Stick;
        var position = new Point(solid.Node.Position.X, solid.Node.Position.Y);
        var body = world.CreateBody(position, solid.Node.Turn * Angles.Radian, isKinematic ? BodyType.Kinematic : BodyType.Dynamic);
        var (size, middle, density) = (solid.Size, new Point(solid.Middle.X, solid.Middle.Y), solid.Falls ? Density : DensityOfOthers);
        var form = solid.IsRound ? body.CreateCircle(size.X / 2, density, middle) : body.CreateRectangle(size.X, size.Y, density, middle);
        (form.Friction, form.Restitution, form.IsSensor) = (Friction, Bounce, solid.IsAir);
        (body.Tag, body.IgnoreGravity, body.SleepingAllowed) = (solid, !solid.Falls, false);
        solid.Body = body;
        solids.Add(solid);
    }

    public void Remove(Solid solid)
    {
        if (!solids.Remove(solid)) return;
        world.Remove(solid.Body);
        solid.Body = null;
    }

    /// <summary>Moves all solids by one step, then reports all contacts that have begun or ended to both sides.</summary>
    public void Move(float seconds, Action<Solid, Solid, bool> tell)
    {
        foreach (var solid in solids)
            if (!solid.Falls) FollowNode(solid);
        world.Step(seconds);
        foreach (var solid in solids)
        {
            if (!solid.Falls) continue;
            var body = solid.Body!;
            (solid.Node.Position, solid.Node.Turn) = (new(body.Position.X, body.Position.Y), body.Rotation / Angles.Radian);
        }
        for (var i = 0; i < touches.Count; i++)
        {
            var (one, other, begins) = touches[i];
            tell(one, other, begins);
            tell(other, one, begins);
        }
        touches.Clear();
    }

    /// <summary>Moves the body of a solid to the position of its node.</summary>
    static void FollowNode(Solid solid)
    {
        var (body, node) = (solid.Body!, solid.Node);
        var place = new Point(node.Position.X, node.Position.Y);
        body.SetTransformIgnoreContacts(ref place, node.Turn * Angles.Radian);
        (body.LinearVelocity, body.AngularVelocity) = (default, 0);
    }

    /// <summary>True if no stick lies across the straight line between two points.</summary>
    public bool IsWayFree(Vector2 from, Vector2 to)
    {
        foreach (var solid in solids)
            if (solid.Layer == SolidLayer.Stick && IsAcross(solid.Inside(from), solid.Inside(to), solid.Size / 2)) return false;
        return true;
    }

    /// <summary>
    /// True if a line meets a rectangle around (0, 0), which means that it lies within both pairs of sides at the same time.
    /// </summary>
    static bool IsAcross(Vector2 from, Vector2 to, Vector2 half)
    {
        var (enters, leaves) = (0f, 1f);
        ReadOnlySpan<(float, float, float)> axes = [(from.X, to.X - from.X, half.X), (from.Y, to.Y - from.Y, half.Y)];
        foreach (var (start, way, side) in axes)
        {
            if (way == 0 && MathF.Abs(start) > side) return false;
            if (way == 0) continue;
            var (one, other) = ((-side - start) / way, (side - start) / way);
            (enters, leaves) = (MathF.Max(enters, MathF.Min(one, other)), MathF.Min(leaves, MathF.Max(one, other)));
        }
        return enters <= leaves;
    }
}
