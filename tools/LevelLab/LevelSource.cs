using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
namespace Cubegrove.LevelLab;

/// <summary>A level as its designer wrote it. It is played from there: no build is needed after a change.</summary>
sealed class LevelSource(string file)
{
    const string Prefix = "zvq_level_";

    /// <summary>The folder that holds all sources of the game.</summary>
    public static string Root { get; } = Path.GetFullPath(Path.Join(Here(), "../../.."));

    static string Here([CallerFilePath] string file = "") => file;

    /// <param name="names">Numbers of levels; none means all.</param>
    public static List<LevelSource> Find(List<string> names)
    {
        var folder = Path.Join(Root, "content/levels");
        if (names.Count == 0) names = [.. Directory.EnumerateFiles(folder, $"{Prefix}*.txt").Order().Select(file => Path.GetFileNameWithoutExtension(file)[Prefix.Length..])];
        return [.. names.Select(name => new LevelSource(Path.Join(folder, $"{Prefix}{name}.txt")))];
    }

    public string Name => Path.GetFileNameWithoutExtension(file)[Prefix.Length..].TrimStart('0');

    /// <summary>As players count.</summary>
    public int Number => int.Parse(Name.Split('_')[0], CultureInfo.InvariantCulture);

    /// <summary>It takes the place of another level for those who have lost that often.</summary>
    public bool IsEasier => Name.Contains('_');

    public LevelData Level { get; private set; } = LevelText.Read(file);

    public void Set(string key, int value)
    {
        File.WriteAllText(file, Regex.Replace(File.ReadAllText(file), $@"^{key}: \d+", $"{key}: {value}", RegexOptions.Multiline));
        Level = LevelText.Read(file);
    }
}
