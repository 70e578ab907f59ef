namespace Cubegrove.Game.Services;

/// <summary>Service for event statistics, crash reports and remote configuration. Results arrive in a later step.</summary>
public interface IServiceSdk
{
    /// <summary>Checks whether the phone has everything that the service needs, and repairs it if possible.</summary>
    void CheckDependencies(Action<DependencyStatus> completed);
    void SetCollectionEnabled(bool enabled);

    void LogEvent(string name, params (string Name, object Value)[] parameters);
    /// <summary>Sets a value that is added to every crash report from now on.</summary>
    void SetCrashKey(string key, string value);

    /// <summary>Sets the remote values that are used until others are fetched and activated.</summary>
    void SetDefaults(IReadOnlyDictionary<string, string> defaults, Action stored);
    void Fetch(Action<FetchStatus> fetched);
    /// <summary>Replaces the current remote values with the fetched ones.</summary>
    void Activate(Action activated);
    string GetValue(string key);
}

public enum DependencyStatus { Available, UnavailableOther, UnavailableMissing, UnavailableUpdating, UnavailableDisabled }

public enum FetchStatus { Success, Throttled, Failed, Pending }
