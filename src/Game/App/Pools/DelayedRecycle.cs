namespace Cubegrove.Game.App;

/// <summary>Gives its node back to the pool after a while, unless that has gone before.</summary>
public sealed class DelayedRecycle : Behaviour
{
    public static DelayedRecycle GetOrAdd(Node node) => node.Get<DelayedRecycle>() ?? node.Attach(new DelayedRecycle());

    public void RecycleAfter(float seconds) => After(seconds, Node.Recycle);
}
