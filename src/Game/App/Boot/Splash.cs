namespace Cubegrove.Game.App.Boot;

/// <summary>The game's face while it starts.</summary>
sealed class Splash : Node
{
    public Splash()
    {
        (Wide, Tall) = (true, true);
        Add(new Backdrop("scene/meadow"), Column(new Picture("app/icon") { Width = 190 }, new Text(Styles.Title).Show("Cubegrove")).At(Top, over: -150));
    }
}
