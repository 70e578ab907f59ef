using Cubegrove.Game.Player;
namespace Cubegrove.Game.App.Look;

/// <summary>Fields whose text others will read take only letters that every player can see. Those that vanish are explained, or the keyboard seems to be broken.</summary>
public static class Letters
{
    public static InputField ForNames(this InputField field) => field.TakeOnly(mode: 0, "CharacterNotSupported");
    /// <summary>What players tell each other.</summary>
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
