namespace Cubegrove.Game.Services;

/// <summary>The configuration tables as they hold now.</summary>
public sealed class OnlineConfigStore
{
    /// <summary>All of them, in order.</summary>
    public static readonly IReadOnlyList<ConfigTableId> Tables =
        [.. Enum.GetValues<ConfigTableId>().Where(table => table is > ConfigTableId.none and < ConfigTableId.autoMax)];

    readonly Dictionary<ConfigTableId, OnlineConfigEntry> entries = [];

    public static OnlineConfigStore Instance => RunningGame.Get<OnlineConfigStore>();

    /// <summary>The first text of a table founds it. Without one it stays empty for ever.</summary>
    public void Register(ConfigTableId table, string text)
    {
        if (!entries.ContainsKey(table)) entries[table] = new(text);
    }

    public void MergeJson(ConfigTableId table, string text) => entries.GetValueOrDefault(table)?.Merge(text);

    public GlboalConfigData GetValue(ConfigTableId table, params ReadOnlySpan<string> path) =>
        entries.TryGetValue(table, out var entry) ? entry.Lookup(path) : GlboalConfigData.Empty;
}
