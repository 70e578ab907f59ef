namespace Cubegrove.Game.Services;

/// <summary>
/// Sends events to the attribution service, which finds out which adverts bring good players. The service knows each event by an id.
/// Most events have one id per platform, and are also sent to the event statistics: content/config/AdjustEvents.tsv.
/// Others, here called moments, have the same id on all platforms, and are sent to this service only: AdjustIds.tsv.
/// </summary>
public sealed class AdjustEventTable
{
    readonly Dictionary<string, string> androidIds = [], iosIds = [], momentIds = [];

    public AdjustEventTable()
    {
        foreach (var row in Read("AdjustEvents.tsv", columns: 3))
        {
            androidIds.TryAdd(row[0], row[1]);
            if (row[2] != "") iosIds.TryAdd(row[0], row[2]);
        }
        foreach (var row in Read("AdjustIds.tsv", columns: 2)) momentIds.TryAdd(row[0], row[1]);
    }

    /// <summary>Reads the rows of a table. Malformed lines are logged and skipped, so that the other events are still sent.</summary>
    static IEnumerable<string[]> Read(string file, int columns)
    {
        foreach (var line in (GameUtils.ReadConfig(file) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var row = line.TrimEnd('\r').Split('\t');
            if (row.Length == columns) yield return row;
            else Log.Error($"{file}: {line}");
        }
    }

    /// <summary>Sends an event to the attribution service and to the event statistics, if the table contains its name.</summary>
    public static void TrackEvent(string name)
    {
        var table = RunningGame.Get<AdjustEventTable>();
        if ((GameUtils.IsIosPlatform() ? table.iosIds : table.androidIds).TryGetValue(name, out var id))
        {
            NativeSdkBridge.SendAdjustEvent(id);
            ServiceSdkManager.Instance.LogEvent(name, prefixed: true);
        }
        else Log.InEditor($"Adjust 统计，找不到数据：{name}");
    }

    /// <summary>Sends a moment to the attribution service only.</summary>
    public static void TrackMoment(string name)
    {
        if (RunningGame.Get<AdjustEventTable>().momentIds.TryGetValue(name, out var id)) NativeSdkBridge.SendAdjustEvent(id);
        else Log.Error($"The moment '{name}' has no id.");
    }

    /// <summary>Sends the moment with this name, or the event if there is no such moment.</summary>
    public static void Track(string name)
    {
        if (RunningGame.Get<AdjustEventTable>().momentIds.ContainsKey(name)) TrackMoment(name); else TrackEvent(name);
    }

    /// <summary>Sends a moment or event once per player. The saved key records that it has been sent.</summary>
    public static void TrackOnce(string key, string name)
    {
        var store = RunningGame.Current.Store;
        if (store.Get(key, false)) return;
        store.Set(key, true);
        Track(name);
    }
}
