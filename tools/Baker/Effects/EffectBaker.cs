using System.Text.RegularExpressions;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Baker.Effects;

/// <summary>Reads the particle effects as the game will, and hands them on as they are.</summary>
static partial class EffectBaker
{
    public static int Bake(string folder, string output, string pictureTable)
    {
        var pictures = File.ReadLines(pictureTable).Select(line => line.Split(' ')[0]).ToHashSet();
        var files = new OutputFolder(output);
        var names = new HashSet<string>();
        var mistakes = new List<string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            try
            {
                mistakes.AddRange(EffectFile.Read(file).Keys.Where(name => !names.Add(name)).Select(name => $"{file}: error FX1: another file has an effect '{name}', too."));
            }
            catch (FormatException error) { mistakes.Add(error.Message); }
            mistakes.AddRange(Missing(file, pictures));
            files.Write(Path.GetFileName(file), File.ReadAllText(file));
        }
        files.RemoveOthers();
        foreach (var mistake in mistakes) Console.Error.WriteLine(mistake);
        return mistakes.Count > 0 ? 1 : 0;
    }

    static IEnumerable<string> Missing(string file, HashSet<string> pictures) =>
        from line in File.ReadLines(file).Index()
        let name = Sprite().Match(line.Item.Split("//")[0])
        where name.Success && !pictures.Contains(name.Value)
        select $"{file}({line.Index + 1},{name.Index + 1}): error FX1: No picture is called '{name}'.";

    [GeneratedRegex(@"(?<=\bsprite=)\S+")]
    private static partial Regex Sprite();
}
