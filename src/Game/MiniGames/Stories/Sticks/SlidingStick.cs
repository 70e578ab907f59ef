using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Stick that slides between two places, such as a bolt or a lift.</summary>
public sealed class SlidingStick : Stick
{
    readonly StickKind kind;
    bool isForcedBack;

    public SlidingStick(StickKind kind, Vector2 srcPos, Vector2 destPos, string picture, float length)
        : base(picture, length, pulses: kind.Pulses)
    {
        this.kind = kind;
        Position = SrcPos = srcPos;
        DestPos = destPos;
    }

    public Vector2 SrcPos { get; }
    public Vector2 DestPos { get; }
    /// <summary>In units per second.</summary>
    public float Speed { get; init; } = 20;
    /// <summary>True if the stick disappears at its second place.</summary>
    public bool DisappearsAtDest { get; init; }

    /// <summary>True if the stick is at its second place or moving to it.</summary>
    public bool IsAtDest { get; private set; }

    public override void OnReleased(Vector2 swipe, Vector2 from)
    {
        if (IsMoving) return;
        var way = IsAtDest ? SrcPos - DestPos : DestPos - SrcPos;
        var angle = Angles.Between(swipe, way);
        if (kind == StickKind.StickMove) Log.InEditor($"拖动，夹角：{angle}");
        if (angle < kind.Limit) MoveToOtherEnd(DisappearsAtDest ? Destroy : null); else Refuse();
    }

    public override void OnDragged(Vector2 by)
    {
        if (!kind.FollowsFinger) return;
        var (lower, upper) = (MathF.Min(SrcPos.Y, DestPos.Y), MathF.Max(SrcPos.Y, DestPos.Y));
        Position.Y = Math.Clamp(Position.Y + by.Y, lower, upper);
    }

    public void MoveToOtherEnd(Action? done = null)
    {
        IsAtDest = !IsAtDest;
        var to = IsAtDest ? DestPos : SrcPos;
        RunMovement(MoveTo(to, Vector2.Distance(Position, to) / Speed).Ease(Ease.OutSine), done);
    }

    public override void SendBack()
    {
        if (!kind.GoesBack || isForcedBack) return;
        isForcedBack = true;
        KillTweens();
        MoveToOtherEnd(() => isForcedBack = false);
    }
}
