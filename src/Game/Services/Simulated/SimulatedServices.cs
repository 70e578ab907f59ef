namespace Cubegrove.Game.Services.Simulated;

/// <summary>Simulates the service for statistics, crash reports and remote configuration. Tests provide the configuration.</summary>
public sealed class SimulatedServices(SimulatedDevice device) : IServiceSdk
{
    readonly Dictionary<string, string> values = [];

    public DependencyStatus Dependencies { get; set; } = DependencyStatus.Available;
    public FetchStatus FetchResult { get; set; } = FetchStatus.Success;
    /// <summary>Values on the simulated server. They are used once they have been fetched and activated.</summary>
    public Dictionary<string, string> RemoteValues { get; } = [];

    public void CheckDependencies(Action<DependencyStatus> completed) => device.Post("CheckDependencies", () => completed(Dependencies));
    public void SetCollectionEnabled(bool enabled) => device.Record("SetCollectionEnabled", enabled);

    public void LogEvent(string name, params (string Name, object Value)[] parameters) =>
        device.Record("LogEvent", [name, .. parameters.Select(parameter => $"{parameter.Name}={parameter.Value}")]);

    public void SetCrashKey(string key, string value) => device.Record("SetCrashKey", key, value);

    public void SetDefaults(IReadOnlyDictionary<string, string> defaults, Action stored)
    {
        foreach (var (key, value) in defaults) values.TryAdd(key, value);
        device.Post("SetDefaults", stored);
    }

    public void Fetch(Action<FetchStatus> fetched) => device.Post("Fetch", () => fetched(FetchResult));

    public void Activate(Action activated)
    {
        foreach (var (key, value) in RemoteValues) values[key] = value;
        device.Post("Activate", activated);
    }

    public string GetValue(string key) => values.GetValueOrDefault(key, "");
}
