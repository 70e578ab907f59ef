using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Reads the goals of a level from its file, without loading the level.</summary>
static class LevelGoals
{
    /// <summary>Returns no goals if the file is missing or damaged, and logs the reason.</summary>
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
