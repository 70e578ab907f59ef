namespace Cubegrove.Baker.Sounds;

/// <summary>A chord such as C, Am7, F#dim, Gsus or Bb6. Its root is in the octave of c3.</summary>
sealed class Chord
{
    static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7, 12], ["m"] = [0, 3, 7, 12], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["sus"] = [0, 5, 7, 12], ["dim"] = [0, 3, 6, 9],
        ["add9"] = [0, 4, 7, 14], ["9"] = [0, 4, 10, 14],
    };

    readonly int root;
    readonly int[] tones;

    public Chord(string name)
    {
        var length = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        root = Pitch.MidiNumber(name[..length] + "3");
        tones = Kinds.GetValueOrDefault(name[length..]) ?? throw new FormatException($"'{name}' is not a chord");
    }

    public IEnumerable<float> All => tones.Select(tone => Pitch.Hertz(root + tone));

    /// <summary>
    /// Returns the frequency of a step: 1 3 5 7 are the chord's tones, 8 is the root an octave higher, and 2 4 6 9 are the
    /// tones between. An apostrophe raises the step by an octave, a comma lowers it.
    /// </summary>
    public float Step(string text)
    {
        var octaves = text.Count(sign => sign == '\'') - text.Count(sign => sign == ',');
        var step = text.Trim('\'', ',') switch
        {
            "1" => tones[0], "3" => tones[1], "5" => tones[2], "7" => tones[3], "8" => 12,
            "2" => 2, "4" => 5, "6" => 9, "9" => 14,
            _ => throw new FormatException($"'{text}' is not a step of a chord"),
        };
        return Pitch.Hertz(root + step + 12 * octaves);
    }
}
