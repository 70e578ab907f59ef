namespace Cubegrove.Game.Backend;

/// <summary>Settings that allow developers to play as another user on the same device.</summary>
public sealed class TestUserManager
{
    readonly Saved<string> testValue = new("_KeyTestValue_TestUserManager");
    readonly Saved<bool> enableSaveData = new("_KeyEnableSaveData_TestUserManager", true);

    public static TestUserManager Instance => RunningGame.Get<TestUserManager>();

    /// <summary>Text that is appended to the device's id.</summary>
    public string TestValue
    {
        get => testValue;
        set => testValue.Value = value;
    }

    /// <summary>True if the player's data is sent to the servers.</summary>
    public bool EnableSaveData
    {
        get => enableSaveData;
        set => enableSaveData.Value = value;
    }
}
