namespace Cubegrove.Game.Services;

/// <summary>Current values of all configuration tables.</summary>
public sealed class OnlineConfigStore
{
    /// <summary>All tables, in the order of the enum.</summary>
    public static readonly IReadOnlyList<ConfigTableId> Tables =
        [.. Enum.GetValues<ConfigTableId>().Where(table => table is > ConfigTableId.none and < ConfigTableId.autoMax)];

    readonly Dictionary<ConfigTableId, OnlineConfigEntry> entries = [];

    public static OnlineConfigStore Instance => RunningGame.Get<OnlineConfigStore>();

    /// <summary>Creates a table from its text. Has no effect if it exists already; <see cref="MergeJson"/> changes it.</summary>
    public void Register(ConfigTableId table, string text)
    {
        if (!entries.ContainsKey(table)) entries[table] = new(text);
    }

    public void MergeJson(ConfigTableId table, string text) => entries.GetValueOrDefault(table)?.Merge(text);

    public GlboalConfigData GetValue(ConfigTableId table, params ReadOnlySpan<string> path) =>
        entries.TryGetValue(table, out var entry) ? entry.Lookup(path) : GlboalConfigData.Empty;
}
