using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Lets a group leave the stage over one of its edges, and come back to where it stood.</summary>
public sealed class Sliding(Corner edge) : Behaviour
{
    const float Far = 500, Seconds = .3f;

    Vector2 home;

    protected override void OnCreated() => home = Node.Position;

    public Tween Out() => Node.MoveTo(home + new Vector2((int)edge % 3 - 1, 1 - (int)edge / 3) * Far, Seconds).Ease(Ease.InBack);
    public Tween In() => Node.MoveTo(home, Seconds).Ease(Ease.OutBack);
}
