namespace Cubegrove.Game.App.Look;

/// <summary>Panel with a light effect that presents the main item of an offer.</summary>
public sealed class Showcase : Picture
{
    /// <summary>Picture of the item. It may be slightly higher than the panel.</summary>
    public readonly Picture Hero;

    public Paint Paint { set => Image = $"ui/showcase-{value.Name}"; }

    public Showcase(Paint paint, string hero) : base($"ui/showcase-{paint.Name}")
    {
        Add(EffectLayer("twinkle"), Hero = new Picture(hero) { Height = 300 }.At(Bottom, over: -14));
        Hero.Attach(new Hopping());
    }
}
