using Cubegrove.Game.Player;
namespace Cubegrove.Game.App.Look;

/// <summary>
/// Removes characters from input fields that not all players can display, since other players read these texts. Tells the player why.
/// </summary>
public static class InputFilters
{
    public static InputField ForNames(this InputField field) => field.Restrict(mode: 0, "CharacterNotSupported");
    /// <summary>Restricts a field for messages between players.</summary>
    public static InputField ForTexts(this InputField field) => field.Restrict(mode: 1, "SignNotSupported");

    static InputField Restrict(this InputField field, int mode, string explanation)
    {
        field.Changed += text =>
        {
            field.Value = UserNameManager.FilterNameChars(text, out var unchanged, mode);
            if (!unchanged) SimpleInfoTipWindow.Tell(explanation);
        };
        return field;
    }
}
