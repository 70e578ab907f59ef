namespace Cubegrove.Game.App.Look;

/// <summary>Value between two buttons that lead to the previous and the next value.</summary>
public sealed class Stepper : Flow
{
    public readonly Text Value = Label(Violet);
    public readonly Button Less = new("ui/less") { Width = 52 }, More = new("ui/more") { Width = 52 };

    public Stepper(string say) : base(down: true)
    {
        (Gap, Wide) = (4, true);
        Add(
            Text(say),
            new Picture("ui/pill") { Wide = true, Pad = new(28, 0) }.With(Value, Less.At(Left, over: 0), More.At(Right, over: 0)));
    }
}
