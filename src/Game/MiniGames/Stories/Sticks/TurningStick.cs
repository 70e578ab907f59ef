using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>It swings about its foot, so that its head comes from one place to another.</summary>
public sealed class TurningStick : Stick
{
    /// <summary>Degrees a second.</summary>
    const float Speed = 240;

    readonly StickKind kind;
    readonly float length;
    readonly (Vector2 One, Vector2 Other) targets;

    public TurningStick(StickKind kind, Vector2 foot, Vector2 head, Vector2 other, string picture)
        : base(picture, Vector2.Distance(foot, head), Vector2.Distance(foot, head) / 2, kind.Pulses)
    {
        this.kind = kind;
        length = Vector2.Distance(foot, head);
        (Position, Turn, targets) = (foot, Angles.Of(head - foot), (head, other));
    }

    /// <summary>Those that can take it over: each where its head can lie.</summary>
    public TurningStick[] Others = [];

    public Vector2 End => Position + Angles.Turned(Vector2.UnitY, Turn) * length;

    bool IsAtFirst => IsNearer(targets.One, targets.Other);

    /// <summary>Whether its head is nearer to the one than to the other.</summary>
    public bool IsNearer(Vector2 one, Vector2 other) => Vector2.Distance(End, one) < Vector2.Distance(End, other);

    public override void OnReleased(Vector2 swipe, Vector2 from)
    {
        if (IsMoving) return;
        var changes = kind.ChangesPivot && Vector2.Distance(from, Position) <= Vector2.Distance(from, End);
        var way = changes ? (targets.One + targets.Other) / 2 - Position : IsAtFirst ? targets.Other - targets.One : targets.One - targets.Other;
        if (Angles.Between(swipe, way) >= kind.Limit) Refuse();
        else if (changes) HandOver(to: Others.MinBy(other => Vector2.Distance(other.Position, IsAtFirst ? targets.One : targets.Other))!);
        else RotateToFarTarget();
    }

    void RotateToFarTarget()
    {
        var way = (IsAtFirst ? targets.Other : targets.One) - Position;
        var angle = Angles.Of(way);
        Go(TurnTo(angle, MathF.Abs(Angles.Between(Turn, angle)) / Speed).Ease(Ease.OutSine));
    }

    /// <summary>The other one lies where this lay, with its head at this foot, and swings on from there.</summary>
    void HandOver(TurningStick to)
    {
        (Active, to.Active) = (false, true);
        to.Turn = Angles.Of(Position - to.Position);
        to.RotateToFarTarget();
    }
}
