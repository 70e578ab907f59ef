namespace Cubegrove.Engine.Effects;

/// <summary>All effects of the game by name. One that does not exist plays nothing, and is told once.</summary>
public sealed class EffectTable(string folder)
{
    readonly HashSet<string> missed = [];
    readonly Dictionary<string, EffectLayer[]> effects = !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*.txt").SelectMany(EffectFile.Read).ToDictionary();

    public IEnumerable<string> Names => effects.Keys;
    public bool Has(string name) => effects.ContainsKey(name);

    public EffectLayer[] this[string name]
    {
        get
        {
            if (effects.TryGetValue(name, out var layers)) return layers;
            if (missed.Add(name)) Log.Error($"There is no effect '{name}'.");
            return [];
        }
    }
}
