using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Cubegrove.Engine.Sounds;
namespace Cubegrove.Baker.Sounds;

/// <summary>
/// content/sounds/*.txt -> a .sound file for each sound, and one table of them all. Only what changed is rendered.
/// The cache may be shared by several checkouts: a sound lies there under the sum of its recipe and of this code.
/// </summary>
public static class SoundBaker
{
    public const string Table = "sounds.txt";
    static readonly TimeSpan Forgotten = TimeSpan.FromDays(30);

    sealed record Job(Recipe Recipe, Score Score, string Sum);

    public static int Run(string folder, string to, string cache)
    {
        var clock = Stopwatch.StartNew();
        Directory.CreateDirectory(to);
        Directory.CreateDirectory(cache);
        if (Read(folder) is not { } jobs) return 1;

        var rendered = 0;
        // one by one and the longest first, or one core would get all the music
        var longestFirst = Partitioner.Create(jobs.OrderByDescending(job => job.Score.LoopSamples), EnumerablePartitionerOptions.NoBuffering);
        Parallel.ForEach(longestFirst, job =>
        {
            if (!File.Exists(Path.Combine(cache, job.Sum + ".txt")))
            {
                Render(job, cache);
                Interlocked.Increment(ref rendered);
            }
        });
        Ship(jobs, to, cache);
        Forget(cache);
        Console.WriteLine($"sounds: {jobs.Count}, {rendered} rendered, {Directory.GetFiles(to).Sum(file => new FileInfo(file).Length) / 1e6:0.0} MB, {clock.ElapsedMilliseconds} ms");
        return 0;
    }

    /// <summary>Nothing, if there are mistakes. All recipes are read, so that all of them are told at once.</summary>
    static List<Job>? Read(string folder)
    {
        var jobs = new Dictionary<string, Job>();
        var mistakes = 0;
        void Try(Action read)
        {
            try { read(); }
            catch (RecipeException mistake)
            {
                Console.Error.WriteLine(mistake.Message);
                mistakes++;
            }
        }
        Try(() =>
        {
            var recipes = Recipe.ReadFolder(folder);
            var band = new Band(recipes.Where(recipe => recipe.Kind == "inst"));
            foreach (var recipe in recipes.Where(recipe => recipe.Kind != "inst"))
                Try(() =>
                {
                    var score = recipe.Kind == "music" ? Song.Read(recipe, band) : Effect.Read(recipe, band);
                    if (!jobs.TryAdd(recipe.Name, new(recipe, score, Sum(Code, recipe.Text, band.TextFor(recipe.Text))))) throw new RecipeException(recipe.Head, $"'{recipe.Name}' is there twice");
                });
        });
        return mistakes == 0 ? [.. jobs.Values] : null;
    }

    /// <summary>The sum of this folder's sources, which the program carries in itself.</summary>
    static readonly string Code = Sum([.. typeof(SoundBaker).Assembly.GetManifestResourceNames().Where(name => name.Contains(".Sounds.")).Order(StringComparer.Ordinal).Select(name =>
    {
        using var source = new StreamReader(typeof(SoundBaker).Assembly.GetManifestResourceStream(name)!);
        return source.ReadToEnd();
    })]);

    static string Sum(params string[] texts) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\0', texts))))[..24];

    static void Render(Job job, string cache)
    {
        var sound = Renderer.Render(job.Score);
        Func<Stereo, float> measure = job.Score.Loops ? Loudness.Whole : Loudness.Loudest;
        Loudness.Level(sound, measure(sound), job.Score.Loudness);

        var seconds = sound.Length / (float)Renderer.Rate;
        var climb = job.Score.Climb.Length > 0 ? string.Join(',', job.Score.Climb) : "-";
        var line = string.Create(CultureInfo.InvariantCulture, $"{job.Recipe.Name} {seconds:0.000} {climb} {job.Sum} {measure(sound):0.0} {20 * MathF.Log10(sound.Peak):0.0}");

        // another checkout may be writing the same sound: each writes for itself, and whole files change places
        var own = Path.Combine(cache, Guid.NewGuid().ToString("N"));
        SoundFile.Write(own, sound.ToSamples(out var channels), channels, job.Score.Loops);
        File.Move(own, Path.Combine(cache, job.Sum + ".sound"), overwrite: true);
        File.WriteAllText(own, line);
        File.Move(own, Path.Combine(cache, job.Sum + ".txt"), overwrite: true);
    }

    /// <summary>A sound that is there already is left alone, and so are the copies beside the programs.</summary>
    static void Ship(List<Job> jobs, string to, string cache)
    {
        var table = Path.Combine(to, Table);
        var before = File.Exists(table) ? File.ReadAllLines(table).ToHashSet() : [];
        var lines = new List<string> { "# name seconds climb sum loudness peak" };
        foreach (var job in jobs.OrderBy(job => job.Recipe.Name, StringComparer.Ordinal))
        {
            var (packed, told, shipped) = (Path.Combine(cache, job.Sum + ".sound"), Path.Combine(cache, job.Sum + ".txt"), Path.Combine(to, job.Recipe.Name + ".sound"));
            var line = File.ReadAllText(told);
            lines.Add(line);
            File.SetLastWriteTimeUtc(packed, DateTime.UtcNow);
            File.SetLastWriteTimeUtc(told, DateTime.UtcNow);
            if (before.Contains(line) && File.Exists(shipped)) continue;
            File.Copy(packed, shipped, overwrite: true);
            File.SetLastWriteTimeUtc(shipped, DateTime.UtcNow);
        }
        foreach (var file in Directory.GetFiles(to, "*.sound").Except(jobs.Select(job => Path.Combine(to, job.Recipe.Name + ".sound")))) File.Delete(file);
        if (!before.SetEquals(lines)) File.WriteAllLines(table, lines);
    }

    /// <summary>Other checkouts may still want what this one does not, but not for ever.</summary>
    static void Forget(string cache)
    {
        foreach (var file in Directory.GetFiles(cache))
            if (File.GetLastWriteTimeUtc(file) < DateTime.UtcNow - Forgotten) File.Delete(file);
    }
}
