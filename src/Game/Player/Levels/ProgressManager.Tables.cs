using System.Globalization;
using System.Text;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Player;

/// <summary>Two tables beside the level files say how hard levels are. Both hold lines of a level's number, counted from 1, and a value.</summary>
partial class ProgressManager
{
    public const string ReviseTable = "revisetxt";
    const string HardTable = "hardtxt";

    /// <summary>After how many losses easier files take a level's place.</summary>
    public void LoadDifficultyRevise()
    {
        foreach (var level in levels) level.variantThresholds.Clear();
        foreach (var (level, threshold) in ReadTable(ReviseTable)) level.variantThresholds.Add(threshold);
        Log.InEditor($"仅在编辑器下输出，难度修正：{string.Concat(levels.Where(level => level.variantThresholds.Count > 0).Select(level => $"\r\n{level.displayName},{string.Join(',', level.variantThresholds)}"))}");
    }

    void LoadDifficulties()
    {
        foreach (var level in levels) level.difficulty = LevelDifficulty.normal;
        foreach (var (level, value) in ReadTable(HardTable)) level.difficulty = (LevelDifficulty)Math.Clamp(value, 0, (int)LevelDifficulty.veryHard);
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
                && int.TryParse(first, CultureInfo.InvariantCulture, out var number) && int.TryParse(second, CultureInfo.InvariantCulture, out var value)
                && GetLevelInfo(number - 1) is { } level)
                yield return (level, value);
    }

    static string TableFile(string name) => Path.Join(LevelFilePaths.GetDir(GamePlay.ResPath), $"{name}.txt");

    /// <summary>For designers: normal, hard, very hard, and normal again. Their table is written anew.</summary>
    public void CycleLevelDifficulty(int index)
    {
        if (GetLevelInfo(index) is { } changed) changed.difficulty = changed.difficulty < LevelDifficulty.veryHard ? changed.difficulty + 1 : LevelDifficulty.normal;
        SaveTable(HardTable, HardLevels.Select(static level => (level.index + 1, (int)level.difficulty)));
    }

    /// <summary>For designers. No: it is said why.</summary>
    public static bool SaveTable(string name, IEnumerable<(int Level, int Value)> rows) => LevelFilePaths.Save(
        $"{name}.txt", () => [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(string.Concat(rows.Select(static row => $"{row.Level},{row.Value}\r\n")))]);

    /// <summary>For developers: names the level files that are missing.</summary>
    public void CheckAllLevelFiles()
    {
        if (!RunningGame.Current.IsInsideEditor) return;
        foreach (var level in levels)
            foreach (var name in (string[])[level.fileName, .. level.variantThresholds.Select(threshold => $"{level.fileName}_{threshold}")])
                if (LevelFilePaths.GetFile(name, level.index) is var file && !File.Exists(file)) Log.Error($"文件不存在：{file}");
    }
}
