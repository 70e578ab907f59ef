namespace Cubegrove.Engine.Ui;

/// <summary>
/// A node with layout (texts, rows, bars) inside a Space, centred on its position. Its content uses the units of the stage;
/// Scale adapts it to the units of the Space.
/// </summary>
public class Sheet : Node
{
    Space? space;

    internal void LayOut()
    {
        var size = Measure(new(float.MaxValue));
        Arrange(new(-size / 2, size));
    }

    protected override void OnShown()
    {
        space = Parent!.Nearest<Space>() ?? throw new InvalidOperationException("A sheet stands in a space.");
        space.Enters(this);
        LayOut();
    }

    protected override void OnHidden() => space!.Leaves(this);
}
