using System.Globalization;
namespace Cubegrove.Baker.Sounds;

/// <summary>The options (key=value) of a line. Options that are never read are reported as mistakes.</summary>
sealed class Options
{
    readonly Dictionary<string, string> values = [];
    readonly HashSet<string> known = [];

    public Options(IEnumerable<string> words)
    {
        foreach (var word in words)
        {
            var cut = word.IndexOf('=');
            if (cut < 0) throw new FormatException($"'{word}' should be key=value");
            if (!values.TryAdd(word[..cut], word[(cut + 1)..])) throw new FormatException($"'{word[..cut]}' is defined twice");
        }
    }

    public float Number(string key, float defaultValue) => Numbers(key, defaultValue)[0];

    /// <summary>Reads up to as many numbers as there are default values; missing ones at the end keep their defaults.</summary>
    public float[] Numbers(string key, params float[] defaults)
    {
        if (Value(key) is not { } value) return defaults;
        var given = value.Split(',');
        if (given.Length > defaults.Length) throw new FormatException($"'{key}' takes {defaults.Length} numbers at most");
        return [.. given.Select(word => Number(word)), .. defaults[given.Length..]];
    }

    /// <summary>Reads a list of whole numbers of any length.</summary>
    public int[] WholeNumbers(string key) => Value(key)?.Split(',').Select(word => (int)Number(word)).ToArray() ?? [];

    public Glide? Glide(string key) => Value(key) is { } value ? Sounds.Glide.Read(value) : null;

    string? Value(string key)
    {
        known.Add(key);
        return values.GetValueOrDefault(key);
    }

    public void CheckAllKnown()
    {
        if (values.Keys.FirstOrDefault(key => !known.Contains(key)) is { } unknown)
            throw new FormatException($"there is no option '{unknown}' here");
    }

    public static float Number(string word) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
            : throw new FormatException($"'{word}' is not a number");
}
