namespace Cubegrove.Game.App.Look;

/// <summary>Moves a node slowly to the left, like a cloud, and lets it return from the right.</summary>
public sealed class CloudMove(float speed, float from, float to) : Behaviour
{
    protected override void OnUpdate()
    {
        Node.Position.X -= speed * Clock.Passed;
        if (Node.Position.X <= to) Node.Position.X = from;
    }
}
