namespace Cubegrove.Game.Services;

/// <summary>Fills the configuration tables: a developer's override beats the remote value, and that beats what ships with the game.</summary>
public sealed class OnlineParamDebugManager
{
    readonly Dictionary<ConfigTableId, string> packaged = [], overrides = [];

    public static OnlineParamDebugManager Instance => RunningGame.Get<OnlineParamDebugManager>();

    public void LoadDefaults()
    {
        foreach (var table in OnlineConfigStore.Tables)
        {
            overrides[table] = RunningGame.Current.Store.Get($"OnlineParamDebug_{table}", "");
            packaged[table] = GameUtils.LoadPlatformResource("OnlineParam", $"{table}") ?? "";
            if (packaged[table] != "") OnlineConfigStore.Instance.Register(table, packaged[table]);
        }
    }

    public void ApplyOverrides()
    {
        foreach (var table in OnlineConfigStore.Tables)
        {
            string[] sources = [overrides[table], NativeSdkBridge.GetOnlineParam($"{table}"), packaged[table]];
            OnlineConfigStore.Instance.MergeJson(table, sources.FirstOrDefault(text => text != "", ""));
        }
        UserLevelPolicyManager.Instance.LoadPolicy();
    }
}
