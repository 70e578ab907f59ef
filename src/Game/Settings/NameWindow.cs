using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

/// <summary>Lets the player enter a name. The input field accepts only characters that names may contain.</summary>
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
        if (FindNameError(name) is { } fault)
        {
            SimpleInfoTipWindow.Tell(fault);
            return;
        }
        Player.SetUserName(name);
        OnNamed();
        OnClose();
    }

    /// <summary>Called when the name has been accepted and saved.</summary>
    protected virtual void OnNamed() { }

    /// <summary>Key of the text that explains why the name is not allowed, or null if it is.</summary>
    protected virtual string? FindNameError(string name) => UserNameManager.FindNameError(name, ifEmpty: "UserNameCanNotBeEmpty");
}

/// <summary>Asks for the player's first name, before the first contact with other players.</summary>
public sealed class InputNameWindow() : NameWindow("InputName_Title", "InputName_Desc");

/// <summary>Lets the player change the name. This is possible once.</summary>
public sealed class ChangeNameWindow() : NameWindow("ChangeName_Title", "ChangeName_Desc")
{
    protected override string? FindNameError(string name) => base.FindNameError(name) ?? (name == Player.UserName ? "NameIsSame" : null);

    protected override void OnNamed()
    {
        Player.SetChangeNameTimes(Player.ChangeNameTimes + 1);
        Player.SetHasInputName(true);
    }
}
