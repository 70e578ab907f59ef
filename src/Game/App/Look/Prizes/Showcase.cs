using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.App.Look;

/// <summary>Illuminated stage for the main item of an offer.</summary>
public sealed class Showcase : Picture
{
    /// <summary>The picture on the stage, which may be slightly higher than the stage.</summary>
    public readonly Picture Hero;

    public Paint Paint { set => Image = $"ui/showcase-{value.Name}"; }

    public Showcase(Paint paint, string hero) : base($"ui/showcase-{paint.Name}")
    {
        Add(Sky().With(new Effect("twinkle")), Hero = new Picture(hero) { Height = 300 }.At(Bottom, over: -14));
        Hero.Attach(new Hopping());
    }
}
