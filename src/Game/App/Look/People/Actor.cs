using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.App.Look;

/// <summary>A figure that stands in a layout, on the lower edge of its place.</summary>
public sealed class Actor : Node
{
    public Figure Figure { get; }

    /// <param name="onGround">He casts a shadow.</param>
    /// <param name="larger">How many times as large as he was drawn.</param>
    public Actor(string figure, float width = 148, float height = 148, bool onGround = false, float larger = 1)
    {
        (Width, Height) = (width, height);
        if (onGround) Add(new Picture("actor/shadow") { Width = .8f * width }.At(Bottom, over: 13));
        Add(Sky().With(Figure = new(figure) { Position = new(0, -height / 2), Scale = new(larger) }));
        Figure.Play("idle", loops: true);
    }
}
