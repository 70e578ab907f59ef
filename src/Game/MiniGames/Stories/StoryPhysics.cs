using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using World = nkast.Aether.Physics2D.Dynamics.World;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Physics of a story: moves falling solids, and reports which solids touch each other. Equal input always leads to equal movements.
/// </summary>
sealed class StoryPhysics
{
    const float FallingDensity = 1, FixedDensity = 50, Friction = .25f, Bounce = .15f;

    readonly World world = new(new Point(0, -12));
    readonly List<Solid> solids = [];
    readonly List<(Solid One, Solid Other, bool Begins)> touches = [];

    public StoryPhysics()
    {
        world.ContactManager.BeginContact = contact => StoreContact(contact.FixtureA, contact.FixtureB, begins: true);
        world.ContactManager.EndContact = contact => StoreContact(contact.FixtureA, contact.FixtureB, begins: false);
    }

    /// <summary>
    /// Stores a contact until the physics step is over: the reaction to it may remove bodies, which isn't
    /// possible during the step. Returns true, which tells the physics engine to keep the contact.
    /// </summary>
    bool StoreContact(Fixture one, Fixture other, bool begins)
    {
        touches.Add(((Solid)one.Body.Tag, (Solid)other.Body.Tag, begins));
        return true;
    }

    public void Add(Solid solid)
    {
        // contacts between kinematic bodies aren't reported, so only the ground and the sticks are kinematic
        var isKinematic = solid.Layer is SolidLayer.Ground or SolidLayer.Stick;
        var position = new Point(solid.Node.Position.X, solid.Node.Position.Y);
        var type = isKinematic ? BodyType.Kinematic : BodyType.Dynamic;
        var body = world.CreateBody(position, solid.Node.Turn * Angles.RadiansPerDegree, type);
        var (size, middle, density) = (solid.Size, new Point(solid.Offset.X, solid.Offset.Y), solid.Falls ? FallingDensity : FixedDensity);
        var form = solid.IsRound ? body.CreateCircle(size.X / 2, density, middle) : body.CreateRectangle(size.X, size.Y, density, middle);
        (form.Friction, form.Restitution, form.IsSensor) = (Friction, Bounce, solid.IsSensor);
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

    /// <summary>Runs one step, then reports all contacts that have begun or ended in it.</summary>
    /// <param name="onTouch">Called twice for each contact, once from the point of view of each solid.</param>
    public void Move(float seconds, Action<Solid, Solid, bool> onTouch)
    {
        foreach (var solid in solids)
            if (!solid.Falls) FollowNode(solid);
        world.Step(seconds);
        foreach (var solid in solids)
        {
            if (!solid.Falls) continue;
            var body = solid.Body!;
            (solid.Node.Position, solid.Node.Turn) = (new(body.Position.X, body.Position.Y), body.Rotation / Angles.RadiansPerDegree);
        }
        for (var i = 0; i < touches.Count; i++)
        {
            var (one, other, begins) = touches[i];
            onTouch(one, other, begins);
            onTouch(other, one, begins);
        }
        touches.Clear();
    }

    /// <summary>Moves the body of a solid to the position of its node.</summary>
    static void FollowNode(Solid solid)
    {
        var (body, node) = (solid.Body!, solid.Node);
        var place = new Point(node.Position.X, node.Position.Y);
        body.SetTransformIgnoreContacts(ref place, node.Turn * Angles.RadiansPerDegree);
        (body.LinearVelocity, body.AngularVelocity) = (default, 0);
    }

    /// <summary>True if no stick crosses the straight line between two points.</summary>
    public bool IsWayFree(Vector2 from, Vector2 to)
    {
        foreach (var solid in solids)
            if (solid.Layer == SolidLayer.Stick && CrossesRectangle(solid.ToLocal(from), solid.ToLocal(to), solid.Size / 2)) return false;
        return true;
    }

    /// <summary>
    /// True if a line crosses a rectangle around (0, 0). Computes which part of the line, from 0 to 1, lies between the left and the right
    /// side, and which between the upper and the lower one. Inside the rectangle both parts overlap.
    /// </summary>
    /// <param name="half">Half the size of the rectangle.</param>
    static bool CrossesRectangle(Vector2 from, Vector2 to, Vector2 half)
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
