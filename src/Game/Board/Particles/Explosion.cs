namespace Cubegrove.Game.Board;

/// <summary>Lets its node shrink by a curve each time it is shown, and then gives it back to its pool.</summary>
/// <param name="animationCurve">From 0, as large as it is, to 1, nothing left.</param>
public sealed class Explosion(Func<float, float> animationCurve, float duration) : Behaviour
{
    protected override void OnShown()
    {
        Node.Scale = new(1);
        new Tween(Node, duration, () => part => Node.Scale = new(1 - animationCurve(part))).Ease(Ease.Linear).Then(Node.Recycle);
    }
}
