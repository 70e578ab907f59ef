using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The goals of a level that isn't loaded yet.</summary>
static class LevelGoals
{
    /// <summary>None, if the file is missing or damaged: the log says why.</summary>
    public static IReadOnlyList<LevelTarget> Read(LevelInfo level)
    {
        var name = level.GetLevelFileName();
        try
        {
            var file = LevelFilePaths.GetFile(name, level.index);
            if (!File.Exists(file)) file = LevelFilePaths.GetFile(name, GamePlay.ResPath_A);
            if (File.Exists(file)) return LevelLines.ParseGoals(LevelFile.Read(File.ReadAllBytes(file)).goalsText);
            Log.Error($"文件不存在：{name}");
        }
        catch (LevelException error) { Log.Error($"The goals of {name} can't be read: {error.Message}."); }
        return [];
    }
}
