using Cubegrove.Game.Board;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Baker.Levels;

/// <summary>Reads levels and their guides as designers write them and stores them as the game loads them. A level that nobody could play is a mistake.</summary>
static class LevelBaker
{
    public static Mistakes Bake(string folder, string output)
    {
        var levels = new OutputFolder(output);
        var mistakes = new Mistakes();
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt")) mistakes.Try(() => Bake(file, levels));
        if (!mistakes.Any) levels.RemoveOthers();
        return mistakes;
    }

    static void Bake(string file, OutputFolder levels)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        if (name.StartsWith("zvq_level_", StringComparison.Ordinal)) levels.Write($"{name}.bytes", LevelFile.Write(LevelText.Read(file)));
        else if (name.StartsWith("zvqguide_", StringComparison.Ordinal)) levels.Write($"{name}.bytes", GuideFile.Write(GuideText.Read(file)));
        else levels.Write($"{name}.txt", File.ReadAllText(file));      // a table of all levels
    }
}
