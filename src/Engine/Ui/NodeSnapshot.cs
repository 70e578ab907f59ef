namespace Cubegrove.Engine.Ui;

/// <summary>A still copy of a node in the same Space, as it looked when the copy was made.</summary>
public sealed class NodeSnapshot : Node
{
    readonly Quad[] looks;

    public NodeSnapshot(Node of)
    {
        var list = new DrawList(RunningGame.Current.Assets.Letters);
        looks = list.Capture(of);
        (Position, Layer, Order, Through) = (of.Position, of.Layer, of.Order, of.Through);
    }

    protected override void DrawSelf(DrawList list)
    {
        foreach (ref readonly var quad in looks.AsSpan()) list.Add(quad);
    }
}
