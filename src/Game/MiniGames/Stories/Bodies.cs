using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using World = nkast.Aether.Physics2D.Dynamics.World;
namespace Cubegrove.Game.MiniGames;

/// <summary>All solids of one story: how they fall, roll and push, and who touches whom. The same pushes give the same fall each time.</summary>
sealed class Bodies
{
    const float Weight = 1, Heavy = 50, Grip = .25f, Bounce = .15f;

    readonly World world = new(new Point(0, -12));
    readonly List<Solid> solids = [];
    readonly List<(Solid One, Solid Other, bool Begins)> touches = [];

    public Bodies()
    {
        world.ContactManager.BeginContact = contact => Note(contact.FixtureA, contact.FixtureB, begins: true);
        world.ContactManager.EndContact = contact => Note(contact.FixtureA, contact.FixtureB, begins: false);
    }

    /// <summary>Nobody may leave while bodies move: what comes of a touch has to wait.</summary>
    bool Note(Fixture one, Fixture other, bool begins)
    {
        touches.Add(((Solid)one.Body.Tag, (Solid)other.Body.Tag, begins));
        return true;
    }

    public void Add(Solid solid)
    {
        // two that are nailed down never touch, so only ground and sticks are
        var nailed = solid.Layer is SolidLayer.Ground or SolidLayer.Stick;
        var body = world.CreateBody(new(solid.Node.Position.X, solid.Node.Position.Y), solid.Node.Turn * Angles.Radian, nailed ? BodyType.Kinematic : BodyType.Dynamic);
        var (size, middle, weight) = (solid.Size, new Point(solid.Middle.X, solid.Middle.Y), solid.Falls ? Weight : Heavy);
        var form = solid.IsRound ? body.CreateCircle(size.X / 2, weight, middle) : body.CreateRectangle(size.X, size.Y, weight, middle);
        (form.Friction, form.Restitution, form.IsSensor) = (Grip, Bounce, solid.IsAir);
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

    /// <summary>Moves all that falls, then tells who has begun or ceased to touch whom.</summary>
    public void Move(float seconds, Action<Solid, Solid, bool> tell)
    {
        foreach (var solid in solids)
            if (!solid.Falls) Lead(solid);
        world.Step(seconds);
        foreach (var solid in solids)
            if (solid.Falls) (solid.Node.Position, solid.Node.Turn) = (new(solid.Body!.Position.X, solid.Body.Position.Y), solid.Body.Rotation / Angles.Radian);
        for (var i = 0; i < touches.Count; i++)
        {
            var (one, other, begins) = touches[i];
            tell(one, other, begins);
            tell(other, one, begins);
        }
        touches.Clear();
    }

    static void Lead(Solid solid)
    {
        var (body, node) = (solid.Body!, solid.Node);
        var place = new Point(node.Position.X, node.Position.Y);
        body.SetTransformIgnoreContacts(ref place, node.Turn * Angles.Radian);
        (body.LinearVelocity, body.AngularVelocity) = (default, 0);
    }

    /// <summary>Whether no stick lies across the straight way.</summary>
    public bool IsWayFree(Vector2 from, Vector2 to)
    {
        foreach (var solid in solids)
            if (solid.Layer == SolidLayer.Stick && IsAcross(solid.Inside(from), solid.Inside(to), solid.Size / 2)) return false;
        return true;
    }

    /// <summary>Whether a line meets a rectangle about 0, 0: it has to be within both pairs of sides at once.</summary>
    static bool IsAcross(Vector2 from, Vector2 to, Vector2 half)
    {
        var (enters, leaves) = (0f, 1f);
        foreach (var (start, way, side) in (ReadOnlySpan<(float, float, float)>)[(from.X, to.X - from.X, half.X), (from.Y, to.Y - from.Y, half.Y)])
        {
            if (way == 0 && MathF.Abs(start) > side) return false;
            if (way == 0) continue;
            var (one, other) = ((-side - start) / way, (side - start) / way);
            (enters, leaves) = (MathF.Max(enters, MathF.Min(one, other)), MathF.Min(leaves, MathF.Max(one, other)));
        }
        return enters <= leaves;
    }
}
