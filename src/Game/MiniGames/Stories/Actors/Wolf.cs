using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>Wolf that walks along a road.</summary>
public sealed class Wolf : Walker
{
    public Wolf(params RoadPoint[] road) : base(skin: "wolf", Gait.ActorWolf, road) => AttachBody(SolidLayer.SmallGameFail, isSensor: true);
}

/// <summary>Wolf that walks back and forth between two places while the gate between them is open.</summary>
public sealed class Prowler : StoryActor
{
    readonly Vector2 mLeft, mRight;
    readonly SlidingStick gate;
    Vector2? mWalkTarget;
    bool isStopped;

    public Prowler(Vector2 left, Vector2 right, SlidingStick gate) : base(skin: "wolf")
    {
        (mLeft, mRight, this.gate, Position) = (left, right, gate, left);
        AttachBody(SolidLayer.Plain, isSensor: true);
        Animate("idle");
    }

    bool IsGateOpen => Vector2.Distance(gate.Position, gate.DestPos) < Vector2.Distance(gate.Position, gate.SrcPos);
    bool IsLeft => Vector2.Distance(Position, mLeft) < Vector2.Distance(Position, mRight);

    public void Stop(string log)
    {
        Log.Info(log);
        isStopped = true;
        Animate("idle");
    }

    protected override void OnUpdate()
    {
        if (isStopped) return;
        if (mWalkTarget is { } target) Walk(target); else if (IsGateOpen && !Nearest<Story>()!.IsInputBlocked) SetOut();
    }

    void SetOut()
    {
        mWalkTarget = IsLeft ? mRight : mLeft;
        LooksLeft = !IsLeft;
        Animate("walk", 2);
    }

    void Walk(Vector2 target)
    {
        if (!IsGateOpen && (gate.Position.X - Position.X) * (gate.Position.X - target.X) <= 0)
        {
            Rest();
            return;
        }
        Position = Walker.Towards(Position, target, Walker.Speed * Clock.Passed);
        if (Vector2.Distance(Position, target) >= .01f) return;
        LooksLeft = !IsLeft;
        Rest();
    }

    void Rest()
    {
        mWalkTarget = null;
        Animate("idle");
    }
}
