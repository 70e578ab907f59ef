using Cubegrove.Baker.Sounds;
namespace Cubegrove.Baker.Tests;

public sealed class SoundBakerTests : SourceTests
{
    const string Band = "inst bell\n  sine *1 d=.1\ninst drum\n  noise d=.02\n";

    string[] Bake(Mistakes mistakes) => SoundBaker.Bake(folder, Baked, Path.Combine(folder, "cache"), mistakes);

    [Theory]
    [InlineData("ding\n  bell c5 volume=2", 2, "there is no option 'volume' here")]
    [InlineData("ding\n  bell h5", 2, "'h5' is not a note")]
    [InlineData("ding\n  bell", 2, "'bell' needs a note")]
    [InlineData("ding\n  gong c5", 2, "'gong' is neither a wave nor an instrument")]
    [InlineData("ding\n  bell c5 v=loud", 2, "'loud' is not a number")]
    [InlineData("ding\n  bell c5\nding\n  bell d5", 3, "'ding' is defined twice")]
    [InlineData("  bell c5", 1, "this line is indented, but there is no name above it")]
    [InlineData("music song\n  band: tune bell\n  play: A", 2, "a player needs at least track, instrument and volume")]
    [InlineData("music song\n  band: tune bell 1\n  play: A B\n  part: A\n    tune: c5", 3, "there is no part 'B'")]
    [InlineData("music song\n  band: tune bell 1\n  play: A\n  part: A\n    chords: C\n    tune: 1 11", 6, "'11' is not a step of a chord")]
    [InlineData("music song\n  band: tune bell 1\n  play: A\n  part: A\n    tone: c5", 5, "the band has no player 'tone'")]
    [InlineData("music song\n  band: tune bell 1, tune drum 1\n  play: A", 2, "the band has two players 'tune'")]
    [InlineData("music song\n  band: tune bell 1\n  play: A\n  part: A\n    chords: C |", 5, "a bar is empty; a rest is written as .")]
    public void A_mistake_in_a_sound_recipe_is_reported_with_file_and_line(string recipe, int line, string what)
    {
        Write("band.txt", Band);
        var file = Write("sounds.txt", recipe);
        var mistakes = new Mistakes();

        Bake(mistakes);

        Assert.Equal([$"{file}({line}): error SOUND: {what}"], mistakes.Lines("SOUND"));
    }

    [Theory]
    [InlineData("sounds.txt", "e5", "g5", "ding")]
    [InlineData("band.txt", "d=.02", "d=.03", "tap")]
    [InlineData("band.txt", "d=.1", "d=.1   // longer?", "")]
    public void Only_sounds_that_sound_different_are_rendered_again(string name, string before, string after, string rendered)
    {
        Write("band.txt", Band);
        Write("sounds.txt", "ding\n  bell e5\ntap\n  drum 1\n");
        var mistakes = new Mistakes();
        Assert.Equal(["ding", "tap"], Bake(mistakes).Order());
        var baked = new DirectoryInfo(Baked);
        foreach (var file in baked.EnumerateFiles()) file.LastWriteTimeUtc = DateTime.UnixEpoch;

        Write(name, File.ReadAllText(Path.Combine(folder, name)).Replace(before, after));

        Assert.Equal(rendered, string.Join(' ', Bake(mistakes)));
        var written = baked.EnumerateFiles("*.sound").Where(file => file.LastWriteTimeUtc != DateTime.UnixEpoch);
        Assert.Equal(rendered, string.Join(' ', written.Select(file => Path.GetFileNameWithoutExtension(file.Name))));
        Assert.Empty(mistakes.Lines("SOUND"));
    }

    /// <summary>Two bars of four seconds. Expected are the second in which each note starts, and its key; 69 is a4.</summary>
    [Theory]
    [InlineData("tune: c5 - . e5 | %", "0:72 3:76 4:72 7:76")]
    [InlineData("tune: a4 c5", "0:69 2:72 4:69 6:72")]       // a short track is repeated
    [InlineData("tune: 1 3' | 5,+8", "0:48 2:63 4:48 4:65")]                           // chord steps of Cm7, then of F
    [InlineData("tune: * | .", "0:48 0:51 0:55 0:58")]
    public void A_track_is_converted_into_notes(string track, string expected)
    {
        Write("band.txt", Band);
        Write("song.txt",
            "music song bpm=60\n  band: tune bell 1\n  play: B\n  part: A\n    chords: Cm7 | F\n    tune: c2\n" +
            $"  part: B like A\n    {track}\n");
        var recipes = Recipe.ReadFolder(folder);

        var notes = Song.Read(recipes.Single(recipe => recipe.Kind == "music"), new(recipes.Where(recipe => recipe.Kind == "inst"))).Notes;

        Assert.Equal(expected, string.Join(' ', notes.Select(one => $"{MathF.Floor(one.Note.At + .01f)}:{KeyOf(one.Note.Hertz)}")));

        static double KeyOf(double hertz) => Math.Round(69 + 12 * Math.Log2(hertz / 440));
    }

    /// <summary>Reference tone of the loudness standard: a full-scale sine in one channel has -3.01 LUFS.</summary>
    [Fact]
    public void Loudness_is_measured_by_the_standard()
    {
        var tone = new Stereo(Renderer.Rate * 2);
        for (var i = 0; i < tone.Length; i++) tone.Left[i] = MathF.Sin(i * 997 * MathF.Tau / Renderer.Rate);

        Assert.Equal(-3.01, Loudness.Average(tone), .05);
        Assert.Equal(-3.01, Loudness.Loudest(tone), .05);
    }

    /// <summary>
    /// Limits that keep sounds from being too loud, or much softer on a laptop, and music equally loud and not too short.
    /// </summary>
    [Fact]
    public void The_sounds_of_the_game_are_within_their_loudness_limits()
    {
        var soundsBeyondLimits =
            from file in Directory.GetFiles(Path.Combine(TestGame.AssetFolder, "sounds"), "*.sound").AsParallel()
            let name = Path.GetFileNameWithoutExtension(file)
            let heard = SoundPreview.Measure(file)
            let isMusic = name.StartsWith("music_") || name.EndsWith("_bgm")
            let isShortMusic = isMusic && heard.Seconds < 60
            let isLoudnessWrong = isMusic ? MathF.Abs(heard.Loudness + 19) > .5f : heard.Loudness is > -15 or < -27
            let isTooDeep = heard.OnSmallSpeakers < heard.Loudness - 6
            where heard.Peak > -1 || isShortMusic || isLoudnessWrong || isTooDeep
            select $"{name} {heard}";
        Assert.Empty(soundsBeyondLimits);
    }
}
