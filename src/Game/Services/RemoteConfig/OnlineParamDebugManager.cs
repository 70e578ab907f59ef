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

    /// <summary>For developers: what each table is made of.</summary>
    public OnlineParamDebugEntry[] ListEntries()
    {
        OnlineParamDebugEntry[] entries =
            [.. OnlineConfigStore.Tables.Select(table => new OnlineParamDebugEntry(table, packaged[table], NativeSdkBridge.GetOnlineParam($"{table}"), overrides[table]))];
        Log.InEditor(string.Concat(entries.Select(static entry => $"{entry.Id}\r\n{entry.PackagedText}\r\n{entry.RemoteText}\r\n{entry.OverrideText}\r\n\r\n")));
        return entries;
    }

    /// <summary>It holds at once. What it had added stays until the next start, also when it is cleared.</summary>
    public void SaveOverride(ConfigTableId table, string text)
    {
        overrides[table] = text;
        RunningGame.Current.Store.Set($"OnlineParamDebug_{table}", text);
        ApplyOverrides();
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

/// <summary>Texts of one table; what ships with the game, what came from outside, and what a developer has written over both.</summary>
public sealed record OnlineParamDebugEntry(ConfigTableId Id, string PackagedText, string RemoteText, string OverrideText);
