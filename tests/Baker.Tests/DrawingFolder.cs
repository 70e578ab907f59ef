using Cubegrove.Baker.Art;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Baker.Tests;

/// <summary>Temporary folder with drawings for a test to bake.</summary>
sealed class DrawingFolder : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("art").FullName;

    public DrawingFolder()
    {
        Write("style/palette.txt", "red: #400 #800 #c00 #f44 #faa\ngreen: #0a0\n");
        Write("style/materials.txt", "candy: bevel=4 outline=1\nmatte: candy gloss=0\n");
        Write(
            "lib/parts.svg",
            """<lib><part id="dot"><circle r="3" fill="$c.base"/></part><part id="eye"><put part="dot" c="red"/></part></lib>""");
    }

    public string Cache { get; init; } = Directory.CreateTempSubdirectory("cache").FullName;
    public string Art => Path.Combine(folder, "art");
    public string Output => Path.Combine(folder, "baked");

    public string Write(string name, string text)
    {
        var file = Path.GetFullPath(name, Art);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return file;
    }

    public void Draw(string name, string inside, string attributes = "") =>
        Write($"{name}.svg", $"""<svg viewBox="0 0 20 20" {attributes}>{inside}</svg>""");

    public BakedArt Bake()
    {
        var mistakes = new Mistakes();
        var baked = ArtBaker.Bake(Art, Output, Cache, mistakes);
        Assert.Empty(mistakes.Lines("ART"));
        return baked!;
    }

    public string[] Mistakes()
    {
        var mistakes = new Mistakes();
        Assert.Null(ArtBaker.Bake(Art, Output, Cache, mistakes));
        return [.. mistakes.Lines("ART")];
    }

    public PictureTable Table() => new(Output);

    public void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        if (Directory.Exists(Cache)) Directory.Delete(Cache, recursive: true);
    }
}
