namespace Cubegrove.Game.Backend;

/// <summary>What developers set to play as somebody else on the same device.</summary>
public sealed class TestUserManager
{
    readonly Saved<string> testValue = new("_KeyTestValue_TestUserManager");
    readonly Saved<bool> enableSaveData = new("_KeyEnableSaveData_TestUserManager", true);

    public static TestUserManager Instance => RunningGame.Get<TestUserManager>();

    /// <summary>Stands behind the device's id.</summary>
    public string TestValue
    {
        get => testValue;
        set => testValue.Value = value;
    }

    /// <summary>Whether the servers hear of the player.</summary>
    public bool EnableSaveData
    {
        get => enableSaveData;
        set => enableSaveData.Value = value;
    }
}
