using Cubegrove.Game.Board;
namespace Cubegrove.Baker.Levels;

/// <summary>Reads levels as designers write them and stores them as the game loads them. One that nobody could play is a mistake.</summary>
static class LevelBaker
{
    public static Mistakes Bake(string folder, string output)
    {
        var levels = new OutputFolder(output);
        var mistakes = new Mistakes();
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt"))
            mistakes.Try(() => levels.Write($"{Path.GetFileNameWithoutExtension(file)}.bytes", LevelFile.Write(LevelText.Read(file))));
        if (!mistakes.Any) levels.RemoveOthers();
        return mistakes;
    }
}
