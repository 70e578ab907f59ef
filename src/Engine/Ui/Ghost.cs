namespace Cubegrove.Engine.Ui;

/// <summary>How a node of the same space looked at one moment, without anything that lives in it.</summary>
public sealed class Ghost : Node
{
    readonly Quad[] looks;

    public Ghost(Node of)
    {
        var list = new DrawList(RunningGame.Current.Assets.Letters);
        looks = list.LookAt(of);
        (Position, Layer, Order, Through) = (of.Position, of.Layer, of.Order, of.Through);
    }

    protected override void DrawSelf(DrawList list)
    {
        foreach (ref readonly var quad in looks.AsSpan()) list.Add(quad);
    }
}
