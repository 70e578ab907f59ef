using Cubegrove.Game.Player;
namespace Cubegrove.Game.App.Look;

/// <summary>Restricts input that other players will read to characters that all can see. Explains why a character is removed.</summary>
public static class Letters
{
    public static InputField ForNames(this InputField field) => field.TakeOnly(mode: 0, "CharacterNotSupported");
    /// <summary>Restricts a field for messages between players.</summary>
    public static InputField ForTexts(this InputField field) => field.TakeOnly(mode: 1, "SignNotSupported");

    static InputField TakeOnly(this InputField field, int mode, string explanation)
    {
        field.Changed += text =>
        {
            field.Value = UserNameManager.FilterNameChars(text, out var unchanged, mode);
            if (!unchanged) SimpleInfoTipWindow.Tell(explanation);
        };
        return field;
    }
}
