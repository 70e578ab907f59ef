using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.App.Look;

/// <summary>A figure that stands in a layout, on the lower edge of its place.</summary>
public sealed class Actor : Node
{
    const float Side = 148;

    public Figure Figure { get; }

    /// <param name="onGround">He casts a shadow.</param>
    public Actor(string figure, bool onGround = false)
    {
        Width = Height = Side;
        if (onGround) Add(new Picture("actor/shadow") { Width = .8f * Side }.At(Bottom, over: 13));
        Add(Sky().With(Figure = new(figure) { Position = new(0, -Side / 2) }));
        Figure.Play("idle", loops: true);
    }
}
