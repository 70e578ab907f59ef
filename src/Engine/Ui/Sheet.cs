namespace Cubegrove.Engine.Ui;

/// <summary>
/// Contains parts that need a layout, such as texts and bars, within a <see cref="Space"/>, which has none. It is centred on its
/// position. Its content uses UI units, so Scale must convert them to the units of the Space.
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
        space = Parent!.Nearest<Space>() ?? throw new InvalidOperationException("A Sheet must be inside a Space.");
        space.AddSheet(this);
        LayOut();
    }

    protected override void OnHidden() => space!.RemoveSheet(this);
}
