namespace Cubegrove.Game.Services;

/// <summary>Events that the attribution service counts. It knows them by ids, one for each platform: content/config/AdjustEvents.tsv.</summary>
public sealed class AdjustEventTable
{
    readonly Dictionary<string, string> androidIds = [], iosIds = [];

    public AdjustEventTable()
    {
        foreach (var row in (GameUtils.ReadConfig("AdjustEvents.tsv") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var (name, android, ios) = row.TrimEnd('\r').Split('\t') is [var first, var second, var third] ? (first, second, third) : throw new FormatException($"AdjustEvents.tsv: {row}");
            androidIds[name] = android;
            if (ios != "") iosIds[name] = ios;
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

    /// <summary>Once for each player: the key remembers it.</summary>
    public static void TrackOnce(string key, string name)
    {
        var store = RunningGame.Current.Store;
        if (store.Get(key, false)) return;
        store.Set(key, true);
        TrackEvent(name);
    }
}
