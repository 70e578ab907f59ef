namespace Cubegrove.Game.Board;

/// <summary>Makes its node pulse while it is shown.</summary>
public sealed class ScaleLoop : Behaviour
{
    Tween? pulse;

    protected override void OnShown()
    {
        Node.Scale = new(.95f);
        pulse = Node.ScaleTo(1.05f, .65f).Swing();
    }

    protected override void OnHidden() => pulse?.Kill();
}
