using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>A rocket that first rises and then turns towards its target. The nearer it is, the more it turns.</summary>
sealed class RocketBoxMissileObj : Flight
{
    const float FirstSpeed = 500, TopSpeed = 1000, Acceleration = 2000;
    /// <summary>Distance to the target below which the rocket flies straight at it.</summary>
    const float StraightDistance = 50;
    /// <summary>Distance to the target below which the rocket has arrived.</summary>
    const float ArrivalDistance = 10;
    /// <summary>Number of parts into which the movement in a step is divided, so that the rocket doesn't fly past its target.</summary>
    const int SmallSteps = 20;

    readonly Effect trail = new("rocket-trail");
    float speed = FirstSpeed;
    Vector2 target;
    Action? arrived;

    public RocketBoxMissileObj(string image, Vector2 from, Vector2 up) : base(image, from) => PointTowards(up);

    public void FlyTo(Vector2 target, Action arrived) => (this.target, this.arrived) = (target, arrived);

    /// <summary>Adds the trail to the parent, so that its particles don't move with the rocket.</summary>
    protected override void OnShown()
    {
        trail.Position = Position;
        Parent!.Add(trail);
        trail.ToBack();
    }

    protected override void OnUpdate()
    {
        speed = MathF.Min(speed + Acceleration * Clock.Passed, TopSpeed);
        if (arrived != null) Steer();
        for (var i = 0; i < SmallSteps && !HasArrived; i++) Position += Ahead * speed * Clock.Passed / SmallSteps;
        trail.Position = Position;
        if (HasArrived) Land(arrived!);
    }

    bool HasArrived => arrived != null && Vector2.Distance(Position, target) < ArrivalDistance;

    Vector2 Ahead => new(-MathF.Sin(float.DegreesToRadians(Turn)), MathF.Cos(float.DegreesToRadians(Turn)));

    void Steer()
    {
        var (toTarget, before) = (target - Position, Turn);
        PointTowards(toTarget);
        Turn = before + MathF.IEEERemainder(Turn - before, 360) * MathF.Min(1, StraightDistance / toTarget.Length());
    }

    protected override void OnDestroyed()
    {
        trail.Stop();
        trail.Destroy(after: 2);
    }
}
