using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.LevelFlow;

/// <summary>A figure that stands in a layout, on the lower edge of its place.</summary>
public sealed class Actor : Node
{
    const float Side = 148;

    public Figure Figure { get; }

    public Actor(string figure)
    {
        Width = Height = Side;
        Add(Sky().With(Figure = new(figure) { Position = new(0, -Side / 2) }));
        Figure.Play("idle", loops: true);
    }
}
