using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App.Look;

/// <summary>A player's name among others. With the golden pass it is golden, like the frame beside it.</summary>
public sealed class PlayerName : Text
{
    readonly TextStyle plain, gold;

    /// <param name="onPicture">Its letters where it doesn't stand on cream.</param>
    public PlayerName(TextStyle? onPicture = null) : base(onPicture ?? Styles.Body(Normal)) =>
        (plain, gold) = (Style, onPicture == null ? Styles.GoldenName(Normal) : Styles.Golden(Normal));

    public void Show(string name, bool golden)
    {
        Style = golden ? gold : plain;
        Show(name);
    }
}
