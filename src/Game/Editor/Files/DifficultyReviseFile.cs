using System.Globalization;
using System.Text.RegularExpressions;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Manages the files of all levels and their variants: "12_5" replaces level 12 for players who have lost it five times. The game finds
/// the variants in a table, which is written here.
/// </summary>
public sealed partial class DifficultyReviseFile
{
    List<DifficultyReviseRecord> files = [];

    public IReadOnlyList<DifficultyReviseRecord> Files => files;

    public static DifficultyReviseFile Instance => RunningGame.Get<DifficultyReviseFile>();

    [GeneratedRegex("^zvq_level_(?<id>[0-9]{4,9})(_(?<variant>[0-9]{1,9}))?$")]
    private static partial Regex LevelName();

    /// <summary>Lists all level files by number and variant. Files with other names are logged and skipped.</summary>
    public void ScanLevelFiles()
    {
        files = [];
        foreach (var name in LevelFilePaths.ListNames("zvq_level_"))
            if (LevelName().Match(name) is { Success: true } parts)
                files.Add(new(ParseNumber(parts.Groups["id"].Value), ParseNumber(parts.Groups["variant"].Value)));
            else Log.Error($"This is not the name of a level: {name}");
        files = [.. files.OrderBy(static file => file.LevelId).ThenBy(static file => file.Variant)];
    }

    static int ParseNumber(string text) => text == "" ? 0 : int.Parse(text, CultureInfo.InvariantCulture);

    public IReadOnlyList<DifficultyReviseRecord> GetLevelFiles(int levelId) => files.FindAll(file => file.LevelId == levelId);
    public bool HasVariants(int levelId) => GetLevelFiles(levelId).Count > 1;

    public void SaveReviseText()
    {
        var variants = files.Where(static file => file.Variant > 0).Select(static file => (file.LevelId, file.Variant));
        if (ProgressManager.SaveTable(ProgressManager.ReviseTable, variants))
            SimpleInfoTipWindow.ShowText("难度修正文件，保存成功");
    }

    // ---- changes by designers

    /// <summary>Creates a variant as a copy of the level.</summary>
    public bool Add(int levelId, int variant)
    {
        var (source, target) = (new DifficultyReviseRecord(levelId, 0).File, new DifficultyReviseRecord(levelId, variant));
        if (!File.Exists(source)) return Refuse($"源文件不存在：{source}");
        if (File.Exists(target.File)) return Refuse($"目标文件已存在：{target.File}");
        var isAdded = LevelFilePaths.Save($"{target.Name}.bytes", () => File.ReadAllBytes(source));
        ScanLevelFiles();
        return isAdded;
    }

    public void Delete(DifficultyReviseRecord file)
    {
        File.Delete(file.File);
        ScanLevelFiles();
    }

    /// <summary>Changes the number of a variant, unless a file of that name exists. If it is open in the editor, it stays open.</summary>
    public bool Rename(DifficultyReviseRecord file, int variant)
    {
        var target = file with { Variant = variant };
        if (File.Exists(target.File)) return Refuse($"目标文件已存在：{target.File}");
        if (File.Exists(file.File)) File.Move(file.File, target.File);
        var board = LevelEditorBoard.Instance;
        if ((board.Info.levelId, board.mFailNum) == (file.LevelId, file.Variant)) board.mFailNum = variant;
        ScanLevelFiles();
        return true;
    }

    static bool Refuse(string why)
    {
        SimpleInfoTipWindow.ShowText(why);
        return false;
    }
}

/// <param name="LevelId">Number of the level, from 1.</param>
/// <param name="Variant">Number of lost attempts after which the variant is used, or 0 for the level itself.</param>
public sealed record DifficultyReviseRecord(int LevelId, int Variant)
{
    public string Name => Variant == 0 ? $"zvq_level_{LevelId:0000}" : $"zvq_level_{LevelId:0000}_{Variant}";
    public string File => LevelFilePaths.GetFile(Name, Board.GamePlay.ResPath);
}
