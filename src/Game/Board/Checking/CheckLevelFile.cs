using System.Text;
namespace Cubegrove.Game.Board;

/// <summary>Checks all level files when the editor starts, and writes reports for level designers into the project folder.</summary>
public sealed class CheckLevelFile : Behaviour
{
    readonly LevelReports reports = new();

    public static CheckLevelFile? Instance => RunningGame.Find<CheckLevelFile>();

    protected override void OnStarted()
    {
        if (RunningGame.Current.IsInsideEditor || LevelFilePaths.IsEditorMode) CheckAllFiles();
    }

    void CheckAllFiles()
    {
        var names = LevelFilePaths.ListNames("zvq_level_");
        Log.Info($"仅在编辑器下输出，关卡文件数量：{names.Length}");
        foreach (var name in names) CheckLevel(name);
        foreach (var (name, text) in reports.Finish()) WriteReport(name, text);
    }

    void CheckLevel(string name)
    {
        var file = LevelFilePaths.GetFile(name, GamePlay.ResPath);
        if (!File.Exists(file)) return;
        try
        {
            var level = LevelFile.Read(File.ReadAllBytes(file));
            reports.Add(name, level);
            LevelCheck.EnsurePlayable(level, LevelFilePaths.IsTimedLevel(name));
        }
        catch (LevelException error) { Log.Error($"{name}: {error.Message}"); }
    }

    /// <summary>Returns a message with the forbidden kinds of piece that levels contain, or an empty string if there are none.</summary>
    public string GetForbiddenItemsText() => reports.ForbiddenItems.Count == 0 ? ""
        : $"错误的物品：{string.Concat(reports.ForbiddenItems.Select(item => $"{item},"))}请检查物品分布";

    public static void WriteReport(string name, string text) =>
        File.WriteAllText(Path.Join(LevelFilePaths.GetProjectDir(), $"{name}.txt"), text, Encoding.UTF8);
}
