namespace Cubegrove.Game.Services;

/// <summary>
/// Fills the configuration tables. A developer's override takes precedence over the server's value, and that over the packaged file.
/// </summary>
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

    /// <summary>Lists the texts from which each table was built, for the debugging window.</summary>
    public OnlineParamDebugEntry[] ListEntries()
    {
        var entries = OnlineConfigStore.Tables.Select(DescribeTable).ToArray();
        Log.InEditor(string.Concat(entries.Select(static entry =>
            $"{entry.Id}\r\n{entry.PackagedText}\r\n{entry.RemoteText}\r\n{entry.OverrideText}\r\n\r\n")));
        return entries;
    }

    /// <summary>
    /// Saves and applies an override. An empty text removes it, but values that it had added to the table stay until the next start.
    /// </summary>
    public void SaveOverride(ConfigTableId table, string text)
    {
        overrides[table] = text;
        RunningGame.Current.Store.Set($"OnlineParamDebug_{table}", text);
        ApplyOverrides();
    }

    OnlineParamDebugEntry DescribeTable(ConfigTableId table) =>
        new(table, packaged[table], NativeSdkBridge.GetOnlineParam($"{table}"), overrides[table]);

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

/// <summary>Texts of one table: the packaged one, the remote one and the developer's override.</summary>
public sealed record OnlineParamDebugEntry(ConfigTableId Id, string PackagedText, string RemoteText, string OverrideText);
