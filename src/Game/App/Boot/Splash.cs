namespace Cubegrove.Game.App.Boot;

/// <summary>The game's face while it starts.</summary>
sealed class Splash : Node
{
    public Splash()
    {
        (Wide, Tall) = (true, true);
        Add(new Backdrop("scene/meadow"), Column(Picture("app/icon", Huge), Golden(Huge).Show("Cubegrove")));
    }
}
