using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A rocket that waits a moment and then flies off with increasing speed. Not used at present.</summary>
public sealed class AcceleratingRocketMissile(EDir direction, Vector2 from, Action? done = null) : Missile(direction, from)
{
    float speed, acceleration;

    protected override float Speed => speed = Math.Clamp(speed + acceleration * Clock.Passed, 0, 40);

    protected override void OnShown() => After(.25f, () => (speed, acceleration) = (5, 100));

    protected override void OnLeftBoard()
    {
        done?.Invoke();
        Destroy(after: 1);
    }
}
