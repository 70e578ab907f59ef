using System.Collections.Concurrent;
using System.Globalization;
using Cubegrove.Engine.Sounds;
namespace Cubegrove.Baker.Sounds;

/// <summary>
/// Renders the recipes in content/sounds to one file per sound, and writes a table of all sounds. Rendered sounds are
/// cached under a checksum of their recipe, their instruments and this code, so only changed ones are rendered again.
/// Several checkouts can share the cache.
/// </summary>
static class SoundBaker
{
    static readonly string Code = Checksum.OfCode("Sounds");

    public static int Run(string folder, string output, string cache)
    {
        var mistakes = new Mistakes();
        Bake(folder, output, cache, mistakes);
        return mistakes.Print("SOUND");
    }

    /// <summary>Returns the names of the sounds that had to be rendered.</summary>
    public static string[] Bake(string folder, string output, string cacheFolder, Mistakes mistakes)
    {
        var cache = new CacheFolder(cacheFolder);
        var sounds = Read(folder, cache, mistakes);
        if (mistakes.Any) return [];

        Sound[] changed = [.. sounds.Where(sound => !File.Exists(sound.File)).OrderByDescending(sound => sound.Score.LoopSamples)];
        // sounds are assigned to the threads one by one, the longest first; otherwise one core would get all the music
        Parallel.ForEach(Partitioner.Create(changed, EnumerablePartitionerOptions.NoBuffering), Render);
        WriteOutput(sounds, output);
        cache.Tidy();
        return [.. changed.Select(sound => sound.Name)];
    }

    /// <summary>Reads all recipes first, so that all mistakes are reported together.</summary>
    static List<Sound> Read(string folder, CacheFolder cache, Mistakes mistakes)
    {
        var sounds = new List<Sound>();
        mistakes.Try(() =>
        {
            var recipes = Recipe.ReadFolder(folder);
            var instruments = new Instruments(recipes.Where(recipe => recipe.Kind == "inst"));
            var names = new HashSet<string>();
            foreach (var recipe in recipes.Where(recipe => recipe.Kind != "inst"))
                mistakes.Try(() =>
                {
                    if (!names.Add(recipe.Name)) throw recipe.Head.Mistake($"'{recipe.Name}' is defined twice");
                    var score = recipe.Kind == "music" ? Song.Read(recipe, instruments) : Effect.Read(recipe, instruments);
                    var checksum = Checksum.Of(Code, recipe.Text, instruments.TextFor(recipe.Text));
                    sounds.Add(new(recipe.Name, score, cache.Path($"{checksum}.sound")));
                });
        });
        return sounds;
    }

    static void Render(Sound sound)
    {
        var rendered = Renderer.Render(sound.Score);
        Loudness.Adjust(rendered, sound.Score.Loops ? Loudness.Average(rendered) : Loudness.Loudest(rendered), sound.Score.Loudness);
        CacheFolder.Write(sound.File, path => SoundFile.Write(path, rendered.ToSamples(out var channels), channels, sound.Score.Loops));
    }

    static void WriteOutput(List<Sound> sounds, string output)
    {
        var files = new OutputFolder(output);
        foreach (var sound in sounds)
        {
            files.Write($"{sound.Name}.sound", File.ReadAllBytes(sound.File));
            CacheFolder.MarkAsUsed(sound.File);
        }
        var rows = sounds.OrderBy(sound => sound.Name, StringComparer.Ordinal).Select(sound => sound.Row);
        files.Write("sounds.txt", "# name seconds climb\n" + string.Concat(rows));
        files.RemoveOthers();
    }

    sealed record Sound(string Name, Score Score, string File)
    {
        /// <summary>The sound's line in the table that the game reads.</summary>
        public string Row =>
            string.Create(CultureInfo.InvariantCulture, $"{Name} {SoundFile.ReadSeconds(File):0.000} {Climb}\n");

        string Climb => Score.Climb.Length > 0 ? string.Join(',', Score.Climb) : "-";
    }
}
