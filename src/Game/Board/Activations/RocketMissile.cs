using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>One half of a rocket, with its fire behind it.</summary>
/// <param name="done">It has left the board.</param>
public sealed class RocketMissile(EDir direction, Vector2 from, Action done, string picture) : Missile(direction, from)
{
    readonly Effect trail = new("rocket-trail") { Position = from };

    protected override float Speed => 16;

    /// <summary>What it leaves behind stays where it is, so it lies beside the missile, and below it.</summary>
    protected override void OnCreated()
    {
        Add(new Sprite(picture));
        trail.Layer = Layer;
        Parent!.Add(trail);
        trail.ToBack();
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
        trail.Destroy(after: 1);
    }
}
