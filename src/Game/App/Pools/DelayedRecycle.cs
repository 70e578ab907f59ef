namespace Cubegrove.Game.App;

/// <summary>Returns a node to its pool after a while, unless that has already happened.</summary>
public sealed class DelayedRecycle : Behaviour
{
    public static DelayedRecycle GetOrAdd(Node node) => node.Get<DelayedRecycle>() ?? node.Attach(new DelayedRecycle());

    public void RecycleAfter(float seconds) => After(seconds, Node.Recycle);
}
