using Cubegrove.Game.Backend;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Editor;

/// <summary>Debugging window for test users. Servers identify a player by the device's id and the text entered here.</summary>
public sealed class TestUserWidget : ToolWindow
{
    readonly InputField mInputField_TestValue = Input("", 32), mInputField_DeviceId = Input("", 64), mInputField_UserId = Input("", 64);
    readonly ToolButton mButton_SaveData;

    public TestUserWidget() : base("测试用户")
    {
        mInputField_DeviceId.ReadOnly = mInputField_UserId.ReadOnly = true;
        Fill(
            Named("测试值", mInputField_TestValue), Named("设备", mInputField_DeviceId), Named("用户", mInputField_UserId),
            Grid(2, mButton_SaveData = new("ui/save", "存档", OnSaveDataClick), new ToolButton("ui/plus", "新用户", OnNewUserClick)));
        BuildAs(Form.Page);
    }

    static Node Named(string name, InputField field) => Row(Text(size: Small).Show(name), field).Wide();

    protected override void OnShown() => Refresh();

    protected override void Refresh()
    {
        mInputField_TestValue.Value = TestUserManager.Instance.TestValue;
        mInputField_DeviceId.Value = NativeSdkBridge.GetUserUniqueId();
        mInputField_UserId.Value = RunningGame.Current.Store.Get("Vantrel_UserId", "");
        mButton_SaveData.IsOn = TestUserManager.Instance.EnableSaveData;
    }

    void OnSaveDataClick()
    {
        TestUserManager.Instance.EnableSaveData = !TestUserManager.Instance.EnableSaveData;
        Refresh();
    }

    /// <summary>Deletes all saved data and then saves the new text, so that the next start is that of a new player.</summary>
    void OnNewUserClick()
    {
        RunningGame.Current.Store.DeleteAll();
        TestUserManager.Instance.TestValue = mInputField_TestValue.Value;
    }
}
