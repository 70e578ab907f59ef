using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.App.Look;

/// <summary>A player's name among others. With the golden pass it is golden, like the frame beside it.</summary>
public sealed class PlayerName : Text
{
    readonly TextStyle plain;

    public PlayerName(TextStyle? plain = null) : base(plain ??= Styles.Body(Normal)) => this.plain = plain;

    public void Show(string name, bool golden)
    {
        Style = golden ? Styles.Golden(Normal) : plain;
        Show(name);
    }
}
