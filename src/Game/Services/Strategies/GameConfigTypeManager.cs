using Cubegrove.Game.Board;
namespace Cubegrove.Game.Services;

/// <summary>The player's A/B test group, which the phone assigns. Type 2 is group B; anything else is group A.</summary>
public sealed class GameConfigTypeManager
{
    const int GroupB = 2;

    readonly AbLevelSettings settings = new();
    int configType;

    public static GameConfigTypeManager Instance => RunningGame.Get<GameConfigTypeManager>();

    /// <summary>Called once at each start, before the levels and the player's data are loaded.</summary>
    public void InitFromHost()
    {
        configType = NativeSdkBridge.GetAbTestConfigType();
        ApplyConfigType();
    }

    public void SetConfigType(int type)
    {
        configType = type;
        NativeSdkBridge.SetAbTestConfigType(type);
        ApplyConfigType();
    }

    public int GetConfigType() => configType;
    /// <summary>Name of the group in analytics.</summary>
    public string GetGroupName() => configType == GroupB ? "B" : "A";
    public AbLevelSettings GetAbLevelSettings() => settings;

    void ApplyConfigType()
    {
        (settings.StarCollectionLevel, settings.RatingPromptLevel) = (6, 33);
        GamePlay.ResPath = configType == GroupB ? GamePlay.ResPath_B : GamePlay.ResPath_A;
        Log.Info($"Test A B  类型：{configType}  文件路径：{GamePlay.ResPath}");
    }
}

/// <summary>Levels at which two features begin: collecting stars for the star chest, and asking the player for a rating.</summary>
public sealed class AbLevelSettings
{
    public int StarCollectionLevel { get; internal set; } = 25;
    public int RatingPromptLevel { get; internal set; } = 33;
}
