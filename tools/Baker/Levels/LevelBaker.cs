using Cubegrove.Game.Board;
namespace Cubegrove.Baker.Levels;

/// <summary>
/// Converts level files and their tables from the designers' text format to the format that the game loads. Levels that
/// can't be played are reported.
/// </summary>
static class LevelBaker
{
    /// <summary>Tables with the difficulty of levels, which are copied unchanged.</summary>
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
