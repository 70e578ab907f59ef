using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// A charged big rocket, which trembles and then flies over the board. No new pieces drop in until it has left the board.
/// </summary>
public sealed class BigRocketEffect(EColorType colour, EDir direction, Vector2 from) : Missile(direction, from)
{
    const float Fuse = .66f, FlightSpeed = 25;

    readonly Sprite rocket = new($"board/big-rocket-{direction}-{colour}");
    readonly Effect trail = new("big-rocket-trail") { Position = from, Active = false };
    float speed;

    protected override float Speed => speed;
    protected override int Strength => 10;

    protected override void OnShown()
    {
        Board.AddBusy();
        Add(rocket);
        rocket.Shake(Fuse, .06f, vibrato: 30, fades: false);
        Parent!.Add(trail);
        After(Fuse, Ignite);
    }

    void Ignite()
    {
        (speed, trail.Active) = (FlightSpeed, true);
        PlaySound("sound_CrossRocket");
        Vibrate(ShakeKind.big);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        trail.Position = Position;
    }

    protected override void OnLeftBoard()
    {
        Board.RemoveBusy();
        After(.16f, trail.Stop);
        trail.Destroy(after: 2);
        Destroy(after: 1);
    }
}
