using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Stick that turns around its foot, so that its head moves between two places.</summary>
public sealed class TurningStick : Stick
{
    /// <summary>In degrees per second.</summary>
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

    /// <summary>
    /// Sticks that can replace this one, so that the player can also turn
    /// it around its head. Each has its foot where this one's head can be.
    /// </summary>
    public TurningStick[] Others = [];

    /// <summary>Position of the end that moves.</summary>
    public Vector2 Head => Position + Angles.Rotate(Vector2.UnitY, Turn) * length;

    bool IsAtFirst => IsHeadNearer(targets.One, targets.Other);

    /// <summary>True if the head is nearer to the first place than to the second.</summary>
    public bool IsHeadNearer(Vector2 one, Vector2 other) => Vector2.Distance(Head, one) < Vector2.Distance(Head, other);

    public override void OnReleased(Vector2 swipe, Vector2 from)
    {
        if (IsMoving) return;
        var changesPivot = kind.ChangesPivot && Vector2.Distance(from, Position) <= Vector2.Distance(from, Head);
        var way = changesPivot ? (targets.One + targets.Other) / 2 - Position
            : IsAtFirst ? targets.Other - targets.One
            : targets.One - targets.Other;
        if (Angles.Between(swipe, way) >= kind.Limit) Refuse();
        else if (changesPivot) ReplaceBy(FindOtherPivot());
        else RotateToFarTarget();
    }

    /// <summary>Returns the stick that has its foot where the head of this one is.</summary>
    TurningStick FindOtherPivot()
    {
        var head = IsAtFirst ? targets.One : targets.Other;
        return Others.MinBy(stick => Vector2.Distance(stick.Position, head))!;
    }

    void RotateToFarTarget()
    {
        var way = (IsAtFirst ? targets.Other : targets.One) - Position;
        var angle = Angles.Of(way);
        RunMovement(TurnTo(angle, MathF.Abs(Angles.Between(Turn, angle)) / Speed).Ease(Ease.OutSine));
    }

    /// <summary>Hides this stick, shows another one in the same place, and turns that around its own foot.</summary>
    void ReplaceBy(TurningStick other)
    {
        (Active, other.Active) = (false, true);
        other.Turn = Angles.Of(Position - other.Position);
        other.RotateToFarTarget();
    }
}
