namespace Cubegrove.Game.App.Look;

/// <summary>Drifts to the left, as slowly as a cloud, and comes in again from the right. It stands in the middle of its room when its position is 0.</summary>
public sealed class CloudMove(float speed, float from, float to) : Behaviour
{
    protected override void OnUpdate()
    {
        Node.Position.X -= speed * Clock.Passed;
        if (Node.Position.X <= to) Node.Position.X = from;
    }
}
