namespace Cubegrove.Game.App.Look;

/// <summary>A player's name among others. With the golden pass it is golden, like the frame beside it.</summary>
public sealed class PlayerName() : Text(Styles.Body(Normal))
{
    public void Show(string name, bool golden)
    {
        Style = golden ? Styles.Golden(Normal) : Styles.Body(Normal);
        Show(name);
    }
}
