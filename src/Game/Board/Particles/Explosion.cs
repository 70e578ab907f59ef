namespace Cubegrove.Game.Board;

/// <summary>Lets its node shrink to nothing each time it is shown, and then returns it to its pool. Not used at present.</summary>
/// <param name="animationCurve">Returns, for the progress from 0 to 1, the share of its size by which the node has shrunk.</param>
public sealed class Explosion(Func<float, float> animationCurve, float duration) : Behaviour
{
    protected override void OnShown()
    {
        Node.Scale = new(1);
        new Tween(Node, duration, () => part => Node.Scale = new(1 - animationCurve(part))).Ease(Ease.Linear).Then(Node.Recycle);
    }
}
