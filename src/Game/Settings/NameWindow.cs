using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

/// <summary>
/// Base of the windows in which the player enters a name. The input field accepts only characters that are allowed in names.
/// </summary>
public abstract partial class NameWindow : WindowBase
{
    protected static UserNameManager Player => UserNameManager.Instance;

    protected override void OnCreated() => mButtonContinue.OnTap(OnContinue);

    protected override void OnShown()
    {
        mInputField_Entry.Value = "";
        mInputField_Entry.TakeFocus();
    }

    void OnContinue()
    {
        var name = mInputField_Entry.Value.Trim();
        if (FindNameError(name) is { } error)
        {
            SimpleInfoTipWindow.Tell(error);
            return;
        }
        Player.SetUserName(name);
        OnNamed();
        OnClose();
    }

    /// <summary>Called when the name has been accepted and saved.</summary>
    protected virtual void OnNamed() { }

    /// <summary>Returns the key of a text that explains why the name isn't allowed, or null if the name is allowed.</summary>
    protected virtual string? FindNameError(string name) => UserNameManager.FindNameError(name, ifEmpty: "UserNameCanNotBeEmpty");
}

/// <summary>Asks new players for a name, before other players can see them.</summary>
public sealed class InputNameWindow() : NameWindow("InputName_Title", "InputName_Desc");

/// <summary>Lets the player change the name. Each player can do this once.</summary>
public sealed class ChangeNameWindow() : NameWindow("ChangeName_Title", "ChangeName_Desc")
{
    protected override string? FindNameError(string name) => base.FindNameError(name) ?? (name == Player.UserName ? "NameIsSame" : null);

    protected override void OnNamed()
    {
        Player.SetChangeNameTimes(Player.ChangeNameTimes + 1);
        Player.SetHasInputName(true);
    }
}
