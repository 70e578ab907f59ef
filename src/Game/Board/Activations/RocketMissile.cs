using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>One half of a rocket that has split, with a trail of fire.</summary>
/// <param name="done">Called when the half has left the board.</param>
public sealed class RocketMissile(EDir direction, Vector2 from, Action done, string picture) : Missile(direction, from)
{
    /// <summary>Duration of the trail in seconds, longer than any flight.</summary>
    const float TrailSeconds = 3;
    /// <summary>Drawing order in front of the effects of the pieces that the rocket hits.</summary>
    const int InFront = 10_000;

    Effect trail = null!;

    protected override float Speed => 16;

    /// <summary>Adds the trail to the parent, so that its particles don't move with the missile.</summary>
    protected override void OnCreated()
    {
        Add(new Sprite(picture) { Order = InFront });
        trail = (Effect)ParticleMgr.Instance.PlayAtPos(Position, Parent!, "rocket-trail", TrailSeconds, 2)!;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        trail.Position = Position;
    }

    protected override void OnLeftBoard()
    {
        done();
        After(.15f, trail.Stop);
        Destroy(after: 1);
    }
}
