using System.Text.RegularExpressions;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Baker.Effects;

/// <summary>Checks the particle effects with the game's own reader and copies them unchanged.</summary>
static partial class EffectBaker
{
    public static Mistakes Bake(string folder, string output, string pictureTable)
    {
        var pictures = File.ReadLines(pictureTable).Select(line => line.Split(' ')[0]).ToHashSet();
        var effects = new OutputFolder(output);
        var mistakes = new Mistakes();
        var names = new HashSet<string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            mistakes.Try(() =>
            {
                foreach (var name in EffectFile.Read(file).Keys)
                    if (!names.Add(name)) throw new Mistake($"another file also defines the effect '{name}'", new Place(file, 0));
            });
            CheckPictures(file, pictures, mistakes);
            effects.Write(Path.GetFileName(file), File.ReadAllBytes(file));
        }
        effects.RemoveOthers();
        return mistakes;
    }

    static void CheckPictures(string file, HashSet<string> pictures, Mistakes mistakes)
    {
        foreach (var (number, line) in File.ReadLines(file).Index())
            if (Sprite().Match(line.Split("//")[0]) is { Success: true } name && !pictures.Contains(name.Value))
                mistakes.Add(new($"there is no picture '{name}'", new Place(file, number + 1, name.Index + 1)));
    }

    [GeneratedRegex(@"(?<=\bsprite=)\S+")]
    private static partial Regex Sprite();
}
