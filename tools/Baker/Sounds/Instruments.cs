namespace Cubegrove.Baker.Sounds;

/// <summary>The instruments by name.</summary>
sealed class Instruments
{
    readonly Dictionary<string, (Layer[] Layers, string Text)> byName = [];

    public Instruments(IEnumerable<Recipe> recipes)
    {
        foreach (var recipe in recipes)
            if (!byName.TryAdd(recipe.Name, ([.. recipe.Lines.Select(ReadWave)], recipe.Text)))
                throw recipe.Head.Mistake($"'{recipe.Name}' is defined twice");
    }

    public Layer[]? this[string name] => byName.TryGetValue(name, out var instrument) ? instrument.Layers : null;

    /// <summary>Returns the recipes of all instruments that a text mentions.</summary>
    public string TextFor(string recipe) =>
        string.Join('\n', byName.Where(instrument => recipe.Contains(instrument.Key)).Select(instrument => instrument.Value.Text));

    static Layer ReadWave(Line line) => line.Read(() =>
    {
        var (name, pitch, options) = Split(line);
        if (!Enum.TryParse<Wave>(name, ignoreCase: true, out var wave))
            throw new FormatException($"'{name}' is neither a wave nor an instrument");
        var layer = Layer.Read(wave, pitch, options);
        options.CheckAllKnown();
        return layer;
    });

    /// <summary>
    /// Adds a line of a recipe to the score: a plain wave, or an instrument with a note. Several notes (c5,e5,g5) are
    /// played in turn, each for t seconds.
    /// </summary>
    public void AddToScore(Line line, Note note, Score score) => line.Do(() =>
    {
        var (name, pitch, options) = Split(line);
        if (this[name] is not { } layers) score.Add(ReadWave(line), note);
        else
        {
            if (pitch == null) throw new FormatException($"'{name}' needs a note");
            var notes = pitch.Split(',').Select(Pitch.Read).ToArray();
            var first = note with
            {
                At = note.At + options.Number("at", 0), Volume = note.Volume * options.Number("v", .7f),
                Length = options.Number("t", note.Length), Pan = note.Pan + options.Number("pan", 0),
            };
            foreach (var (turn, one) in Repeat.Read(options).Of(first).Index())
                foreach (var layer in layers) score.Add(layer, one with { Hertz = one.Hertz * notes[turn % notes.Length] });
            options.CheckAllKnown();
        }
    });

    static (string Name, string? Pitch, Options Options) Split(Line line)
    {
        var words = line.Words;
        var hasPitch = words.Length > 1 && !words[1].Contains('=');
        return (words[0], hasPitch ? words[1] : null, new(words.Skip(hasPitch ? 2 : 1)));
    }
}
