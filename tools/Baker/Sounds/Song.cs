namespace Cubegrove.Baker.Sounds;

/// <summary>
/// Reads a piece of music: the band, the parts with a track for each player, and the order in which the parts are played.
/// The notation is explained in content/sounds/README.md.
/// </summary>
sealed class Song
{
    sealed record Player(Layer[] Layers, float Volume, float Pan, float ReverbSend);
    sealed record Track(Line Line, string[] Bars);

    readonly Recipe recipe;
    readonly Instruments instruments;
    readonly Dictionary<string, Player> players = [];
    readonly Dictionary<string, Dictionary<string, Track>> parts = [];
    readonly List<Dictionary<string, Track>> order = [];
    Noise random = new(1);

    public static Score Read(Recipe recipe, Instruments instruments) => new Song(recipe, instruments).Compose();

    Song(Recipe recipe, Instruments instruments)
    {
        (this.recipe, this.instruments) = (recipe, instruments);
        Dictionary<string, Track>? part = null;
        Line? play = null;
        foreach (var line in recipe.Lines)
            line.Do(() =>
            {
                var colon = line.Text.IndexOf(':');
                if (colon < 0) throw new FormatException("this line should begin with a name and a colon");
                var (name, text) = (line.Text[..colon].Trim(), line.Text[(colon + 1)..].Trim());
                if (name == "band") AddPlayers(text);
                else if (name == "play") play = line with { Text = text };
                else if (name == "part") part = AddPart(text.Split(" like "));
                else if (part == null) throw new FormatException($"'{name}' must be below a 'part:' line");
                else if (name != "chords" && !players.ContainsKey(name)) throw new FormatException($"the band has no player '{name}'");
                else part[name] = new(line, Bars(text));
            });
        if (play == null) throw recipe.Head.Mistake("'play:' is missing");
        foreach (var name in play.Words) order.Add(parts.GetValueOrDefault(name) ?? throw play.Mistake($"there is no part '{name}'"));
    }

    void AddPlayers(string text)
    {
        foreach (var player in text.Split(',')) AddPlayer(player.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    void AddPlayer(string[] words)
    {
        if (words.Length < 3) throw new FormatException("a player needs at least track, instrument and volume");
        var layers = instruments[words[1]] ?? throw new FormatException($"'{words[1]}' is not an instrument");
        float Number(int place, float usual) => words.Length > place ? Options.Number(words[place]) : usual;
        if (!players.TryAdd(words[0], new(layers, Number(2, 1), Number(3, 0), Number(4, 1))))
            throw new FormatException($"the band has two players '{words[0]}'");
    }

    Dictionary<string, Track> AddPart(string[] names)
    {
        var like = names.Length == 1 ? []
            : parts.GetValueOrDefault(names[1]) ?? throw new FormatException($"there is no part '{names[1]}' yet");
        return parts[names[0]] = new(like);
    }

    static string[] Bars(string text)
    {
        var bars = text.Split('|', StringSplitOptions.TrimEntries);
        if (bars.Contains("")) throw new FormatException("a bar is empty; a rest is written as .");
        for (var i = 1; i < bars.Length; i++) if (bars[i] == "%") bars[i] = bars[i - 1];
        return bars;
    }

    static int BarCount(Dictionary<string, Track> part) => part.Values.Select(track => track.Bars.Length).DefaultIfEmpty().Max();

    Score Compose()
    {
        var (score, barSeconds, swing) = recipe.Head.Read(() =>
        {
            var options = recipe.Options;
            var reverb = options.Numbers("reverb", .15f, .7f);
            var bars = order.Sum(BarCount);
            if (bars == 0) throw new FormatException("nothing is played");
            var seconds = bars * options.Number("beats", 4) * 60 / options.Number("bpm", 100);
            var samples = (int)(seconds * Renderer.Rate);
            var score = new Score
            {
                LoopSamples = samples, Reverb = reverb[0], RoomSize = reverb[1], Loudness = options.Number("loud", -19),
            };
            var swing = options.Number("swing", 0);
            options.CheckAllKnown();
            return (score, samples / (float)Renderer.Rate / bars, swing);
        });

        var firstBar = 0;
        foreach (var part in order)
        {
            var chords = part.GetValueOrDefault("chords");
            foreach (var (name, track) in part)
            {
                if (name == "chords") continue;
                track.Line.Do(() => AddTrack(players[name], track, chords, firstBar, BarCount(part), barSeconds, swing, score));
            }
            firstBar += BarCount(part);
        }
        return score;
    }

    void AddTrack(Player player, Track track, Track? chords, int firstBar, int barCount, float barSeconds, float swing, Score score)
    {
        for (var bar = 0; bar < barCount; bar++)
        {
            var signs = SignsOf(track, bar);
            var barChords = chords == null ? null : SignsOf(chords, bar).Select(static name => new Chord(name)).ToArray();
            var step = barSeconds / signs.Length;
            for (var i = 0; i < signs.Length; i++)
            {
                if (signs[i] is "." or "-") continue;
                var held = 1;
                while (i + held < signs.Length && signs[i + held] == "-") held++;
                var swingDelay = i % 2 == 1 && signs.Length % 8 == 0 ? step * swing : 0;
                var chord = barChords?[i * barChords.Length / signs.Length];
                var start = (firstBar + bar) * barSeconds + i * step + swingDelay;
                AddNotes(player, signs[i], first: i == 0, chord, start, step * held * .92f, score);
            }
        }
    }

    static string[] SignsOf(Track track, int bar) =>
        track.Bars[bar % track.Bars.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Adds the notes of one sign of a track. Small random delays make it sound natural, and the notes of a chord start one after the
    /// other.
    /// </summary>
    void AddNotes(Player player, string sign, bool first, Chord? chord, float at, float length, Score score)
    {
        const float strum = .016f, delay = .003f;
        var accent = sign[^1] switch { '!' => 1.2f, '?' => .55f, _ => first ? 1 : .88f };
        var tones = Tones(sign.TrimEnd('!', '?'), chord).ToArray();
        for (var i = 0; i < tones.Length; i++)
        {
            var start = at + i * strum + (1 + random.Next()) * delay;
            var note = new Note(start, tones[i], player.Volume * accent, length, player.Pan, player.ReverbSend);
            foreach (var layer in player.Layers) score.Add(layer, note);
        }
    }

    static IEnumerable<float> Tones(string sign, Chord? chord)
    {
        if (sign == "x") return [1];
        if (sign == "*") return Known().All;
        return sign.Split('+').Select(tone => tone != "" && char.IsLetter(tone[0]) ? Pitch.Read(tone) : Known().Step(tone));

        Chord Known() => chord ?? throw new FormatException("this part has no chords");
    }
}
