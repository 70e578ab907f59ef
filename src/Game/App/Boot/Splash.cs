namespace Cubegrove.Game.App;

/// <summary>The game's face while it starts.</summary>
sealed class Splash : Node
{
    internal const float NameHeight = 400;

    public Splash()
    {
        (Wide, Tall) = (true, true);
        Add(new Backdrop("scene/meadow"), new Actor("pip", onGround: true) { Scale = new(2.2f), Position = new(0, -150) }, Title());
    }

    internal static Node Title() => new Node { Floats = true, Wide = true, Tall = true }.With(new Picture("app/logo") { Height = NameHeight }.In(Top));
}
