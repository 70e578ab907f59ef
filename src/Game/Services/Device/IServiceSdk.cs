namespace Cubegrove.Game.Services;

/// <summary>The service that counts events, collects crash reports and hands out remote values. Answers come in a later step.</summary>
public interface IServiceSdk
{
    /// <summary>Whether all that the service needs is on the phone; repairs it if it can.</summary>
    void CheckDependencies(Action<DependencyStatus> told);
    void SetCollectionEnabled(bool enabled);

    void LogEvent(string name, params (string Name, object Value)[] parameters);
    /// <summary>Stands in each crash report from now on.</summary>
    void SetCrashKey(string key, string value);

    /// <summary>Remote values that hold until others are fetched.</summary>
    void SetDefaults(IReadOnlyDictionary<string, string> defaults, Action stored);
    void Fetch(Action<FetchStatus> fetched);
    /// <summary>Lets the fetched values hold.</summary>
    void Activate(Action activated);
    string GetValue(string key);
}

public enum DependencyStatus { Available, UnavailableOther, UnavailableMissing, UnavailableUpdating, UnavailableDisabled }

public enum FetchStatus { Success, Throttled, Failed, Pending }
