using System.Globalization;
using System.Text;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Player;

/// <summary>
/// Reads how hard the levels are from two tables beside the level files. Each line holds a level number, counted from 1, and a value.
/// </summary>
partial class ProgressManager
{
    public const string ReviseTable = "revisetxt";
    const string HardTable = "hardtxt";

    /// <summary>Loads after how many losses a level is replaced by its easier variants.</summary>
    public void LoadDifficultyRevise()
    {
        foreach (var level in levels) level.variantThresholds.Clear();
        foreach (var (level, threshold) in ReadTable(ReviseTable)) level.variantThresholds.Add(threshold);
        var revised = levels.Where(static level => level.variantThresholds.Count > 0);
        Log.InEditor($"仅在编辑器下输出，难度修正：{string.Concat(revised.Select(Describe))}");

        static string Describe(LevelInfo level) => $"\r\n{level.displayName},{string.Join(',', level.variantThresholds)}";
    }

    void LoadDifficulties()
    {
        foreach (var level in levels) level.difficulty = LevelDifficulty.normal;
        foreach (var (level, value) in ReadTable(HardTable))
            level.difficulty = (LevelDifficulty)Math.Clamp(value, 0, (int)LevelDifficulty.veryHard);
        Log.InEditor($"仅在编辑器下输出，关卡困难类型：{string.Concat(HardLevels.Select(level => $"\r\n{level.displayName},{level.difficulty}"))}");
    }

    IEnumerable<LevelInfo> HardLevels => levels.Where(level => level.difficulty != LevelDifficulty.normal);

    IEnumerable<(LevelInfo Level, int Value)> ReadTable(string name)
    {
        var file = TableFile(name);
        if (!File.Exists(file))
        {
            Log.InEditor($"文件不存在：{file}");
            yield break;
        }
        foreach (var line in File.ReadLines(file))
            if (line.Split(',') is [var first, var second, ..]
                && int.TryParse(first, CultureInfo.InvariantCulture, out var number)
                && int.TryParse(second, CultureInfo.InvariantCulture, out var value)
                && GetLevelInfo(number - 1) is { } level)
                yield return (level, value);
    }

    static string TableFile(string name) => Path.Join(LevelFilePaths.GetDir(GamePlay.ResPath), $"{name}.txt");

    /// <summary>Switches a level from normal to hard, very hard and back to normal, and saves the table. For level designers.</summary>
    public void CycleLevelDifficulty(int index)
    {
        if (GetLevelInfo(index) is { } changed)
            changed.difficulty = changed.difficulty < LevelDifficulty.veryHard ? changed.difficulty + 1 : LevelDifficulty.normal;
        SaveTable(HardTable, HardLevels.Select(static level => (level.index + 1, (int)level.difficulty)));
    }

    /// <summary>Writes a table for level designers. If that fails, shows the reason and returns false.</summary>
    public static bool SaveTable(string name, IEnumerable<(int Level, int Value)> rows)
    {
        return LevelFilePaths.Save($"{name}.txt", () => [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(WriteRows())]);

        string WriteRows() => string.Concat(rows.Select(static row => $"{row.Level},{row.Value}\r\n"));
    }

    /// <summary>Logs which level files are missing. For developers.</summary>
    public void CheckAllLevelFiles()
    {
        if (!RunningGame.Current.IsInsideEditor) return;
        foreach (var level in levels)
        {
            var variants = level.variantThresholds.Select(threshold => $"{level.fileName}_{threshold}");
            foreach (var name in variants.Prepend(level.fileName))
                if (LevelFilePaths.GetFile(name, level.index) is var file && !File.Exists(file)) Log.Error($"文件不存在：{file}");
        }
    }
}
