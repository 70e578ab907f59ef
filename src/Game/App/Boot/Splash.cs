using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
namespace Cubegrove.Game.App;

/// <summary>Title picture that is shown while the game starts.</summary>
sealed class Splash : Node
{
    internal const float NameHeight = 400;

    public Splash()
    {
        (Wide, Tall) = (true, true);
        var pip = new Actor("pip", onGround: true) { Scale = new(2.2f), Position = new(0, -150) };
        Add(new Backdrop(MapRegion.Of(0).View), pip, Title());
    }

    internal static Node Title()
    {
        var name = new Picture("app/logo") { Height = NameHeight };
        name.Attach(new FestivalSkin());
        return new Node { Floats = true, Wide = true, Tall = true }.With(name.In(Top));
    }
}
