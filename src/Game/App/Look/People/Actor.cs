using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.App.Look;

/// <summary>Animated figure in a layout, standing on the lower edge of its area.</summary>
public sealed class Actor : Node
{
    public Figure Figure { get; }

    /// <param name="onGround">True to draw a shadow below the figure.</param>
    /// <param name="larger">Scale relative to the size in which the figure was drawn.</param>
    public Actor(string figure, float width = 148, float height = 148, bool onGround = false, float larger = 1)
    {
        (Width, Height) = (width, height);
        if (onGround) Add(new Picture("actor/shadow") { Width = .8f * width }.At(Bottom, over: 13));
        Add(Overlay().With(Figure = new(figure) { Position = new(0, -height / 2), Scale = new(larger) }));
        Figure.Play("idle", loops: true);
    }
}
