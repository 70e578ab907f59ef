namespace Cubegrove.Baker.Sounds;

/// <summary>Converts note names to frequencies: c4 is the middle c; others are f#5 or bb3.</summary>
static class Pitch
{
    public static float Hertz(float midiNumber) => 440 * MathF.Pow(2, (midiNumber - 69) / 12);

    /// <summary>Returns the MIDI number of a note; 69 is the a of 440 hertz.</summary>
    public static int MidiNumber(string note)
    {
        var key = note == "" ? -1 : "c d ef g a b".IndexOf(char.ToLowerInvariant(note[0]));
        if (key < 0) throw new FormatException($"'{note}' is not a note");
        var octave = 1;
        if (note.Length > 1 && note[1] is '#' or 'b')
        {
            key += note[1] == '#' ? 1 : -1;
            octave = 2;
        }
        return key + 12 * ((int)Options.Number(note[octave..]) + 1);
    }

    public static float Read(string word) => word != "" && char.IsLetter(word[0]) ? Hertz(MidiNumber(word)) : Options.Number(word);
}

/// <summary>A frequency that can change over a note: "c4", "440", "300>900".</summary>
readonly record struct Glide(float From, float To)
{
    public static Glide Read(string text)
    {
        var ends = text.Split('>');
        return new(Pitch.Read(ends[0]), Pitch.Read(ends[^1]));
    }

    public static Glide operator *(Glide glide, float by) => new(glide.From * by, glide.To * by);

    public float At(float part) => From == To ? From : From * MathF.Pow(To / From, part);
}
