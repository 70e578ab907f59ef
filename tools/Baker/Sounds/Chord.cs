namespace Cubegrove.Baker.Sounds;

/// <summary>The chord in force: C, Am7, F#dim, Gsus, Bb6. Its root lies around c3.</summary>
sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7, 12], ["m"] = [0, 3, 7, 12], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["sus"] = [0, 5, 7, 12], ["dim"] = [0, 3, 6, 9], ["add9"] = [0, 4, 7, 14], ["9"] = [0, 4, 10, 14],
    };

    readonly int root;
    readonly int[] tones;

    public Chord(string name)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        root = Pitch.Key(name[..length] + "3");
        tones = Kinds.GetValueOrDefault(name[length..]) ?? throw new FormatException($"'{name}' is no chord");
    }

    public IEnumerable<float> All => tones.Select(tone => Pitch.Hertz(root + tone));

    /// <summary>1 3 5 7 are the chord's own tones, 8 its root above, 2 4 6 9 steps between; ' goes an octave up, a comma one down.</summary>
    public float Step(string text)
    {
        var octaves = text.Count(sign => sign == '\'') - text.Count(sign => sign == ',');
        var step = text.Trim('\'', ',') switch
        {
            "1" => tones[0], "3" => tones[1], "5" => tones[2], "7" => tones[3], "8" => 12,
            "2" => 2, "4" => 5, "6" => 9, "9" => 14,
            _ => throw new FormatException($"'{text}' is no step of a chord"),
        };
        return Pitch.Hertz(root + step + 12 * octaves);
    }
}
