using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
namespace Cubegrove.LevelLab;

/// <summary>A level's text file in content/levels. It is read directly, so that no build is needed after a change.</summary>
sealed class LevelSource(string file)
{
    const string Prefix = "zvq_level_";
    const int Hundred = 100;

    /// <summary>Root folder of the repository.</summary>
    public static string Root { get; } = Path.GetFullPath(Path.Join(Here(), "../../.."));
    public static string Folder { get; } = Path.Join(Root, "content/levels");

    static string Here([CallerFilePath] string file = "") => file;

    /// <param name="names">Numbers of the levels; empty for all levels.</param>
    public static List<LevelSource> Find(List<string> names)
    {
        var files = names.Count > 0 ? names.Select(FileOf)
            : Directory.EnumerateFiles(Folder, FileName("*"), SearchOption.AllDirectories).Order();
        return [.. files.Select(static file => new LevelSource(file))];
    }

    /// <summary>Returns the path of a level's file. Each folder contains a hundred levels.</summary>
    public static string FileOf(string level)
    {
        var first = (int.Parse(level.Split('_')[0], CultureInfo.InvariantCulture) - 1) / Hundred * Hundred + 1;
        return Path.Join(Folder, $"{first:0000}-{first + Hundred - 1:0000}", FileName(level));
    }

    public static string FileName(string level) => $"{Prefix}{level}.txt";

    /// <summary>Returns the title in the first line of a level's file; empty if the level doesn't exist yet.</summary>
    public static string TitleOf(int level)
    {
        var file = FileOf($"{level:0000}");
        return File.Exists(file) ? File.ReadLines(file).First().TrimStart('#', ' ') : "";
    }

    /// <summary>Returns the number in a level's file name, with leading zeros.</summary>
    public static string NameOf(string file) => Path.GetFileNameWithoutExtension(file)[Prefix.Length..];

    /// <summary>Moves the file of a draft to the levels folder.</summary>
    public void Publish()
    {
        var place = FileOf(NameOf(file));
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.Move(file, place, overwrite: true);
    }

    public string Name => NameOf(file).TrimStart('0');

    /// <summary>The level's number, counted from 1.</summary>
    public int Number => int.Parse(Name.Split('_')[0], CultureInfo.InvariantCulture);

    /// <summary>True for the easier version of a level, which players get after losing it several times.</summary>
    public bool IsEasier => Name.Contains('_');

    public LevelData Level { get; private set; } = LevelText.Read(file);

    /// <summary>Changes the number in a line such as "moves: 20".</summary>
    public void Set(string key, int value) => Replace($@"(?<=^{key}: )\d+", _ => value);

    /// <summary>Shortens the countdowns of time bombs that would never explode, because the level has too few moves.</summary>
    public void ShortenCountdowns()
    {
        const int movesLeft = 1;
        Replace(@"(?<=\btb[a-z*]/)\d+", countdown => countdown < Level.moves ? countdown : Level.moves - movesLeft);
    }

    /// <summary>Changes all numbers in the file that match a regular expression.</summary>
    void Replace(string numbers, Func<int, int> change)
    {
        File.WriteAllText(file, Regex.Replace(File.ReadAllText(file), numbers, Changed, RegexOptions.Multiline));
        Level = LevelText.Read(file);

        string Changed(Match number) => $"{change(int.Parse(number.Value, CultureInfo.InvariantCulture))}";
    }
}
