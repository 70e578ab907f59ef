using System.Globalization;
namespace Cubegrove.LevelLab;

/// <summary>A table beside the level files, with lines of the form "level,value".</summary>
sealed class LevelTable(string name)
{
    /// <summary>Levels marked as hard (1) and very hard (2).</summary>
    public static readonly LevelTable Difficulties = new("hardtxt");
    /// <summary>Easier versions of levels, by the number of losses after which players get them. A level can have several.</summary>
    public static readonly LevelTable EasierVersions = new("revisetxt");

    readonly string file = Path.Join(LevelSource.Folder, $"{name}.txt");

    public List<(int Level, int Value)> Read() =>
        [.. from line in File.ReadLines(file) let parts = line.Split(',') select (Number(parts[0]), Number(parts[1]))];

    public void Add(params IEnumerable<(int Level, int Value)> rows) =>
        File.WriteAllLines(file, Read().Union(rows).Order().Select(static row => $"{row.Level},{row.Value}"));

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
