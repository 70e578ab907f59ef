namespace Cubegrove.Game.Services;

/// <summary>
/// Events that the attribution service counts. It knows them by ids, one for each platform: content/config/AdjustEvents.tsv.
/// Some moments are its own affair, and have one id alone: AdjustIds.tsv.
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

    /// <summary>A line that is none must not keep the others from being sent, or whatever is done after sending them.</summary>
    static IEnumerable<string[]> Read(string file, int columns)
    {
        foreach (var line in (GameUtils.ReadConfig(file) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var row = line.TrimEnd('\r').Split('\t');
            if (row.Length == columns) yield return row;
            else Log.Error($"{file}: {line}");
        }
    }

    /// <summary>Sends an event to both services, if the table has its name.</summary>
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

    /// <summary>Only the attribution service hears of it.</summary>
    public static void TrackMoment(string name)
    {
        if (RunningGame.Get<AdjustEventTable>().momentIds.TryGetValue(name, out var id)) NativeSdkBridge.SendAdjustEvent(id);
        else Log.Error($"The moment '{name}' has no id.");
    }

    /// <summary>A moment, or else an event.</summary>
    public static void Track(string name)
    {
        if (RunningGame.Get<AdjustEventTable>().momentIds.ContainsKey(name)) TrackMoment(name); else TrackEvent(name);
    }

    /// <summary>Once for each player: the key remembers it.</summary>
    public static void TrackOnce(string key, string name)
    {
        var store = RunningGame.Current.Store;
        if (store.Get(key, false)) return;
        store.Set(key, true);
        Track(name);
    }
}
