namespace Cubegrove.Engine.Effects;

/// <summary>All effects of the game by name. One that does not exist plays nothing, and is told once.</summary>
public sealed class EffectTable(string folder)
{
    readonly HashSet<string> missed = [];
    readonly Dictionary<string, EffectLayer[]> effects = !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*.txt").SelectMany(Read).ToDictionary();

    public IEnumerable<string> Names => effects.Keys;
    public bool Has(string name) => effects.ContainsKey(name);

    /// <summary>A damaged file costs its own effects.</summary>
    static Dictionary<string, EffectLayer[]> Read(string file)
    {
        try { return EffectFile.Read(file); }
        catch (FormatException error)
        {
            Log.Error(error.Message);
            return [];
        }
    }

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
