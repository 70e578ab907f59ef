using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

/// <summary>The player writes a name. What can't be in one never gets into the field.</summary>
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
        if (FaultOf(name) is { } fault)
        {
            SimpleInfoTipWindow.Tell(fault);
            return;
        }
        Player.SetUserName(name);
        OnNamed();
        OnClose();
    }

    /// <summary>The name is accepted.</summary>
    protected virtual void OnNamed() { }

    /// <summary>The text that says why a name won't do.</summary>
    protected virtual string? FaultOf(string name) => UserNameManager.FaultOf(name, ifEmpty: "UserNameCanNotBeEmpty");
}

/// <summary>The first name, before the player meets others.</summary>
public sealed class InputNameWindow() : NameWindow("InputName_Title", "InputName_Desc");

/// <summary>Another name, once.</summary>
public sealed class ChangeNameWindow() : NameWindow("ChangeName_Title", "ChangeName_Desc")
{
    protected override string? FaultOf(string name) => base.FaultOf(name) ?? (name == Player.UserName ? "NameIsSame" : null);

    protected override void OnNamed()
    {
        Player.SetChangeNameTimes(Player.ChangeNameTimes + 1);
        Player.SetHasInputName(true);
    }
}
