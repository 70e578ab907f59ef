namespace Cubegrove.Engine.Effects;

/// <summary>All effects of the game by name. An unknown name gives an empty effect and is logged once.</summary>
public sealed class EffectTable(string folder)
{
    readonly HashSet<string> reported = [];
    readonly Dictionary<string, EffectLayer[]> effects =
        !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*.txt").SelectMany(Read).ToDictionary();

    public IEnumerable<string> Names => effects.Keys;
    public bool Has(string name) => effects.ContainsKey(name);

    /// <summary>Returns the effects of one file; none if the file is damaged.</summary>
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
            if (reported.Add(name)) Log.Error($"There is no effect '{name}'.");
            return [];
        }
    }
}
