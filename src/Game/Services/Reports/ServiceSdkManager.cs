namespace Cubegrove.Game.Services;

/// <summary>
/// Sends events and crash data to an online service, and reads its remote configuration. Events are dropped until the service is ready.
/// </summary>
public sealed partial class ServiceSdkManager
{
    readonly IServiceSdk sdk = RunningGame.Provided<IHostDevice>().Services;
    bool isInitialised, isRemoteConfigReady;

    public static ServiceSdkManager Instance => RunningGame.Get<ServiceSdkManager>();

    public void Init() => sdk.CheckDependencies(OnDependencyResult);

    void OnDependencyResult(DependencyStatus status)
    {
        if (status != DependencyStatus.Available)
        {
            Log.Error($"The service can't start: {status}");
            return;
        }
        sdk.SetCollectionEnabled(true);
        SetRemoteDefaults();
        FetchRemoteConfig();
        isInitialised = true;
    }

    public bool IsReady() => isInitialised;

    /// <summary>Sends an event without parameters.</summary>
    /// <param name="prefixed">
    /// True for events that are also sent to the attribution service. This service gets their names with the prefix "e_".
    /// </param>
    public void LogEvent(string name, bool prefixed)
    {
        if (isInitialised) sdk.LogEvent(prefixed ? "e_" + name : name);
        else Log.Error($"The service is not ready, the event is lost: {name}");
    }

    /// <summary>Reports the start of a level. The service gets the same event for a started, a won and a lost level.</summary>
    public void LogLevelUp(int level) => Send("level_up", ("character", "MainLevel"), ("level", (long)level));
    public void LogLevelUpWin(int level) => LogLevelUp(level);
    public void LogLevelUpFail(int level) => LogLevelUp(level);

    public void LogPurchase(string itemId, string currency, double price, string transactionId) =>
        Send("purchase", ("currency", currency), ("price", price), ("transaction_id", transactionId), ("item_id", itemId));

    public void LogAdImpression(string platform, string source, string format, string unit, string currency, double value)
    {
        (string, object)[] parameters =
        [
            ("ad_platform", platform), ("ad_source", source), ("ad_format", format),
            ("ad_unit_name", unit == "" ? format : unit), ("currency", currency), ("value", value),
        ];
        Send("ad_impression", parameters);
        Send("custom_ad_impression", parameters);
    }

    void Send(string name, params (string, object)[] parameters)
    {
        if (isInitialised) sdk.LogEvent(name, parameters);
    }

    public void SetCrashKey(string key, string value)
    {
        if (isInitialised) sdk.SetCrashKey(key, value);
    }
}
