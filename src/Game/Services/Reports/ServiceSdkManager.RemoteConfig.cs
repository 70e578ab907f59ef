using System.Text.Json.Nodes;
namespace Cubegrove.Game.Services;

/// <summary>
/// Reads the remote configuration. Until values from the server have arrived, the defaults that are packaged with the game are used.
/// </summary>
partial class ServiceSdkManager
{
    void SetRemoteDefaults()
    {
        var defaults = new Dictionary<string, string>();
        var packaged = JsonNode.Parse(GameUtils.ReadConfig("RemoteDefaults.json") ?? "{}")!.AsObject();
        foreach (var (key, value) in packaged) defaults[key] = JsonUtil.Serialize(value!);
        foreach (var table in OnlineConfigStore.Tables)
            if (GameUtils.LoadPlatformResource("OnlineParam", $"{table}") is { } text) defaults[$"{table}"] = text;
        foreach (var (key, text) in StrategyTemplates.Defaults()) defaults[key] = text;
        sdk.SetDefaults(defaults, OnDefaultsSet);
    }

    void OnDefaultsSet()
    {
        Log.Info("The defaults of the remote values are set.");
        isRemoteConfigReady = true;
    }

    void FetchRemoteConfig() => sdk.Fetch(OnFetchCompleted);

    /// <summary>Activates the fetched values. The defaults stay in use if nothing could be fetched.</summary>
    void OnFetchCompleted(FetchStatus status)
    {
        Log.Info($"Fetching remote values: {status}");
        if (status == FetchStatus.Success) sdk.Activate(OnActivated);
    }

    void OnActivated()
    {
        Log.Info("The fetched remote values are active.");
        isRemoteConfigReady = true;
    }

    public string GetRemoteString(string key)
    {
        if (isRemoteConfigReady) return sdk.GetValue(key);
        Log.Info($"No remote value yet: {key}");
        return "";
    }
}
