using System.Globalization;
namespace Cubegrove.Engine.Effects;

/// <summary>
/// A value of a particle: a random number between From and To. If End is set, the value changes from this number to End over
/// the particle's life. In the file, 0.3..0.7>0 has all three.
/// </summary>
public readonly record struct Spread(float From, float To, float? End = null);

/// <summary>
/// One kind of particle within an effect. Lengths are in board cells, times in seconds, angles in degrees (0 is up, 90 is
/// right).
/// </summary>
public sealed record EffectLayer
{
    public string Sprite = "";
    /// <summary>Picture drawn over each particle in its own colours, whatever the particle's tint.</summary>
    public string Gloss = "";
    /// <summary>
    /// Number of particles that are emitted together, after At seconds. If it is 0, Rate particles are emitted per second,
    /// beginning after At seconds. This takes For seconds, or never ends if For is 0.
    /// </summary>
    public int Count;
    public float Rate, For, At;
    /// <summary>Largest distance from the effect's position at which particles start.</summary>
    public float Around;
    /// <summary>True for additive blending.</summary>
    public bool Glows;
    /// <summary>
    /// True if particles stay where they were emitted while the effect moves on, such as smoke behind a rocket.
    /// </summary>
    public bool StaysBehind;
    /// <summary>True if particles are turned into the direction in which they fly.</summary>
    public bool LooksAhead;
    /// <summary>Additional length, as a factor, for each cell per second of speed.</summary>
    public float Stretch;
    /// <summary>Colour of the particles; null for the tint of the effect.</summary>
    public uint? Tint = 0xffffff;

    public Spread Life = new(.5f, .5f), Speed, Direction, Spin, Size = new(1, 1), Alpha = new(1, 1);
    public float Gravity, Drag;
}

/// <summary>
/// Reads effect files. An effect's name stands at the start of a line; its layers follow on indented lines, each as a name
/// and key=value pairs. "+ puff size=2" copies the layers of an earlier effect and changes the given values. The build
/// checks every file with this reader, so an error names its file and line.
/// </summary>
public static class EffectFile
{
    public static Dictionary<string, EffectLayer[]> Read(string file)
    {
        var effects = new Dictionary<string, List<EffectLayer>>();
        List<EffectLayer>? layers = null;
        foreach (var (index, text) in File.ReadLines(file).Index())
        {
            var line = text.Split("//")[0].TrimEnd();
            if (line == "") continue;
            try
            {
                if (char.IsWhiteSpace(line[0]))
                {
                    if (layers == null) throw new FormatException("A layer needs an effect above it.");
                    layers.AddRange(ReadLayers(line, effects));
                }
                else if (!effects.TryAdd(line, layers = [])) throw new FormatException($"Two effects are called '{line}'.");
            }
            catch (FormatException error) { throw new FormatException($"{file}({index + 1}): error FX1: {error.Message}"); }
        }
        return effects.ToDictionary(effect => effect.Key, effect => effect.Value.ToArray());
    }

    static EffectLayer[] ReadLayers(string line, Dictionary<string, List<EffectLayer>> above)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words[0] != "+") return [Change(new(), words[1..])];
        var name = words.ElementAtOrDefault(1) ?? "";
        var taken = above.GetValueOrDefault(name) ?? throw new FormatException($"There is no effect '{name}' above.");
        return [.. taken.Select(layer => Change(layer with { }, words[2..]))];
    }

    static EffectLayer Change(EffectLayer layer, string[] words)
    {
        foreach (var word in words)
        {
            if (word.Split('=') is not [var key, var value]) throw new FormatException($"'{word}' is not key=value.");
            switch (key)
            {
                case "sprite": layer.Sprite = value; break;
                case "gloss": layer.Gloss = value; break;
                case "n": layer.Count = (int)Number(value); break;
                case "rate": layer.Rate = Number(value); break;
                case "for": layer.For = Number(value); break;
                case "at": layer.At = Number(value); break;
                case "from": layer.Around = Number(value); break;
                case "blend" when value == "add": layer.Glows = true; break;
                case "stay" when value == "behind": layer.StaysBehind = true; break;
                case "look" when value == "ahead": layer.LooksAhead = true; break;
                case "stretch": layer.Stretch = Number(value); break;
                case "tint": layer.Tint = value == "$" ? null : Colour(value); break;
                case "life": layer.Life = ReadSpread(value); break;
                case "speed": layer.Speed = ReadSpread(value); break;
                case "dir": layer.Direction = ReadSpread(value); break;
                case "spin": layer.Spin = ReadSpread(value); break;
                case "size": layer.Size = ReadSpread(value); break;
                case "alpha": layer.Alpha = ReadSpread(value); break;
                case "gravity": layer.Gravity = Number(value); break;
                case "drag": layer.Drag = Number(value); break;
                default: throw new FormatException($"An effect knows no '{word}'.");
            }
        }
        return layer.Sprite != "" ? layer : throw new FormatException("A layer needs a sprite.");
    }

    static Spread ReadSpread(string value)
    {
        var parts = value.Split('>');
        var ends = parts[0].Split("..");
        return new(Number(ends[0]), Number(ends[^1]), parts.Length > 1 ? Number(parts[1]) : null);
    }

    /// <summary>Reads a colour written as #fff or #ffffff.</summary>
    static uint Colour(string value)
    {
        var digits = value.TrimStart('#');
        if (digits.Length == 3) digits = string.Concat(digits.Select(digit => $"{digit}{digit}"));
        return uint.TryParse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var colour) ? colour
            : throw new FormatException($"'{value}' is no colour.");
    }

    static float Number(string value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
            : throw new FormatException($"'{value}' is no number.");
}
