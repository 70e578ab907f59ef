namespace Cubegrove.Engine.Ui;

/// <summary>Texts, rows, bars: what is laid out, but stands in a space, its middle on the sheet's position. Made for units of the stage; Scale fits it into others.</summary>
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
