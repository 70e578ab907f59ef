namespace Cubegrove.Engine.Ui;

/// <summary>A still picture of a node, taken when it is created. Must be added to the same Space as the node.</summary>
public sealed class NodeSnapshot : Node
{
    readonly Quad[] quads;

    public NodeSnapshot(Node of)
    {
        var list = new DrawList(RunningGame.Current.Assets.Letters);
        quads = list.Capture(of);
        (Position, Layer, Order, Through) = (of.Position, of.Layer, of.Order, of.Through);
    }

    protected override void DrawSelf(DrawList list)
    {
        foreach (ref readonly var quad in quads.AsSpan()) list.Add(quad);
    }
}
