using Cubegrove.Game.Board;
namespace Cubegrove.Baker.Levels;

/// <summary>Reads levels and what belongs to them as designers write it and stores it as the game loads it. A level that nobody could play is a mistake.</summary>
static class LevelBaker
{
    /// <summary>How hard levels are; the game reads them as they stand.</summary>
    static readonly string[] Tables = ["hardtxt", "revisetxt"];

    public static Mistakes Bake(string folder, string output)
    {
        var levels = new OutputFolder(output);
        var mistakes = new Mistakes();
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            if (Tables.Contains(name)) levels.Write($"{name}.txt", File.ReadAllText(file));
            else mistakes.Try(() => levels.Write($"{name}.bytes", LevelFile.Write(LevelText.Read(file))));
        }
        if (Path.Join(folder, "guides.tsv") is var guides && File.Exists(guides)) GuideBaker.Bake(guides, levels, mistakes);
        if (!mistakes.Any) levels.RemoveOthers();
        return mistakes;
    }
}
