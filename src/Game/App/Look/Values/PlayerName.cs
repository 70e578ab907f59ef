using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App.Look;

/// <summary>Name of a player in a list. Golden for owners of the golden pass, like the frame of their portrait.</summary>
public sealed class PlayerName : Text
{
    readonly TextStyle plain, gold;

    /// <param name="onPicture">Text style for backgrounds other than cream.</param>
    public PlayerName(TextStyle? onPicture = null) : base(onPicture ?? Styles.Body(Normal)) =>
        (plain, gold) = (Style, onPicture == null ? Styles.GoldenName(Normal) : Styles.Golden(Normal));

    public void Show(string name, bool golden)
    {
        Style = golden ? gold : plain;
        Show(name);
    }
}
