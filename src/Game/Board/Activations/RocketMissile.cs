using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>One half of a rocket, with its fire behind it.</summary>
/// <param name="done">It has left the board.</param>
public sealed class RocketMissile(EDir direction, Vector2 from, Action done, string picture) : Missile(direction, from)
{
    /// <summary>Longer than any flight and its smoke.</summary>
    const float TrailSeconds = 3;
    /// <summary>Before all that bursts on its way.</summary>
    const int InFront = 10_000;

    Effect trail = null!;

    protected override float Speed => 16;

    /// <summary>What it leaves behind stays where it is, so it lies beside the missile.</summary>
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

    protected override void OnLeft()
    {
        done();
        After(.15f, trail.Stop);
        Destroy(after: 1);
    }
}
