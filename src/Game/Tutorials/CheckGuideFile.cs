using System.Text;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>Writes a list of all guide files for the level designers. Does nothing outside the editor.</summary>
public sealed class CheckGuideFile : Behaviour
{
    readonly StringBuilder report = new();

    protected override void OnShown()
    {
        if (RunningGame.Current.IsInsideEditor || LevelFilePaths.IsEditorMode) CheckAll();
    }

    void CheckAll()
    {
        report.Clear();
        var names = LevelFilePaths.ListNames("zvqguide_");
        foreach (var name in names) CheckOne(name);
        report.Append($"数量：{names.Length}\r\n\r\n");
        Log.Info($"仅在编辑器下输出，引导文件信息：\r\n{report}");
        CheckLevelFile.WriteReport("引导文件信息", $"{report}");
    }

    void CheckOne(string name)
    {
        var file = LevelFilePaths.GetFile(name, GamePlay.ResPath);
        if (!File.Exists(file)) return;
        var guide = GuideFile.Read(File.ReadAllBytes(file));
        report.Append($"{name} {guide.tipX} {guide.tipY} {guide.texts[LanguageType.SimplifiedChinese]}\r\n\r\n");
    }
}
