using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
namespace Cubegrove.LevelLab;

/// <summary>A level as its designer wrote it. It is played from there: no build is needed after a change.</summary>
sealed class LevelSource(string file)
{
    const string Prefix = "zvq_level_";
    const int Hundred = 100;

    /// <summary>The folder that holds all sources of the game.</summary>
    public static string Root { get; } = Path.GetFullPath(Path.Join(Here(), "../../.."));
    public static string Folder { get; } = Path.Join(Root, "content/levels");

    static string Here([CallerFilePath] string file = "") => file;

    /// <param name="names">Numbers of levels; none means all.</param>
    public static List<LevelSource> Find(List<string> names) =>
        [.. (names.Count > 0 ? names.Select(FileOf) : Directory.EnumerateFiles(Folder, FileName("*"), SearchOption.AllDirectories).Order()).Select(static file => new LevelSource(file))];

    /// <summary>Each hundred levels have their own folder.</summary>
    public static string FileOf(string level)
    {
        var first = (int.Parse(level.Split('_')[0], CultureInfo.InvariantCulture) - 1) / Hundred * Hundred + 1;
        return Path.Join(Folder, $"{first:0000}-{first + Hundred - 1:0000}", FileName(level));
    }

    public static string FileName(string level) => $"{Prefix}{level}.txt";

    /// <summary>What its first line says; nothing if there is no such level yet.</summary>
    public static string TitleOf(int level) => FileOf($"{level:0000}") is var file && File.Exists(file) ? File.ReadLines(file).First().TrimStart('#', ' ') : "";

    /// <summary>With all its zeros.</summary>
    public static string NameOf(string file) => Path.GetFileNameWithoutExtension(file)[Prefix.Length..];

    /// <summary>A draft takes its place among the levels.</summary>
    public void Publish()
    {
        var place = FileOf(NameOf(file));
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.Move(file, place, overwrite: true);
    }

    public string Name => NameOf(file).TrimStart('0');

    /// <summary>As players count.</summary>
    public int Number => int.Parse(Name.Split('_')[0], CultureInfo.InvariantCulture);

    /// <summary>It takes the place of another level for those who have lost that often.</summary>
    public bool IsEasier => Name.Contains('_');

    public LevelData Level { get; private set; } = LevelText.Read(file);

    public void Set(string key, int value) => Replace($@"(?<=^{key}: )\d+", _ => value);

    /// <summary>A time bomb that ticks longer than the level lasts threatens nobody.</summary>
    public void ShortenFuses()
    {
        const int before = 3;
        Replace(@"(?<=\btb[a-z*]/)\d+", fuse => fuse < Level.moves ? fuse : Level.moves - before);
    }

    void Replace(string numbers, Func<int, int> change)
    {
        File.WriteAllText(file, Regex.Replace(File.ReadAllText(file), numbers, number => $"{change(int.Parse(number.Value, CultureInfo.InvariantCulture))}", RegexOptions.Multiline));
        Level = LevelText.Read(file);
    }
}
