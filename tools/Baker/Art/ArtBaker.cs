using System.Diagnostics;
using Cubegrove.Baker.Drawing;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Art;

/// <summary>
/// Paints the drawings of content/art and writes the pages of pictures, the table of their names, and the bones and
/// animations of the figures.
/// </summary>
static class ArtBaker
{
    public static int Run(string art, string output, string cacheFolder)
    {
        var watch = Stopwatch.StartNew();
        var mistakes = new Mistakes();
        if (Bake(art, output, cacheFolder, mistakes) is { } baked) Console.WriteLine($"art: {baked}; {watch.ElapsedMilliseconds} ms");
        return mistakes.Print("ART");
    }

    /// <summary>Returns null, and writes nothing, if there are mistakes in the drawings.</summary>
    public static BakedArt? Bake(string art, string output, string cacheFolder, Mistakes mistakes)
    {
        var library = Library.Read(art, mistakes);
        if (mistakes.Any) return null;                       // otherwise each drawing that uses a broken part would add a mistake

        var (sketches, figures) = Read(art, mistakes);
        Check(sketches, mistakes);
        var cache = new CacheFolder(cacheFolder);
        var painter = new PicturePainter(library, new(cache, library), mistakes);
        var pictures = painter.Paint(sketches);
        if (mistakes.Any) return null;

        var groups = pictures.GroupBy(picture => picture.Sketch.Group).OrderBy(group => group.Key, StringComparer.Ordinal);
        AtlasPage[] pages = [.. groups.SelectMany(AtlasPage.Pack)];
        var written = Write(pages, figures, new(output));
        cache.Tidy();
        return new(pictures.Count, painter.NewlyPainted, pages.Length, written);
    }

    static (List<Sketch>, List<Figure>) Read(string art, Mistakes mistakes)
    {
        var sketches = new List<Sketch>();
        var figures = new List<Figure>();
        foreach (var drawing in DrawingFile.All(art, mistakes))
            if (drawing.Root.Attribute("rig") == null) sketches.AddRange(drawing.Sketches());
            else mistakes.Try(() => figures.Add(new(drawing)));
        sketches.AddRange(figures.SelectMany(figure => figure.Sketches));
        return (sketches, figures);
    }

    /// <summary>Checks the pictures' names and the margins that go into the table of pictures.</summary>
    static void Check(IEnumerable<Sketch> sketches, Mistakes mistakes)
    {
        var first = new Dictionary<string, Sketch>();
        foreach (var sketch in sketches)
        {
            foreach (var name in sketch.Names)
                if (!first.TryAdd(name, sketch))
                    mistakes.Add(new($"another picture is called '{name}': {Place.Of(first[name].Head)}", sketch.Head));
            if (sketch.Name.Contains(' ')) mistakes.Add(new($"the name '{sketch.Name}' contains a space", sketch.Head));
            foreach (var sides in (string[])["nine", "edge", "pad"]) mistakes.Try(() => sketch.Sides(sides));
        }
    }

    /// <summary>Writes the tables and the pages that have changed; returns the file names of these pages.</summary>
    static IReadOnlyCollection<string> Write(AtlasPage[] pages, IEnumerable<Figure> figures, OutputFolder output)
    {
        const string columns = "# name page x y width height left top fullWidth fullHeight nine edge pad (each: left,top,right,bottom)";
        var table = output.Path("atlas.txt");
        var before = File.Exists(table) ? File.ReadLines(table).ToHashSet() : [];
        var files = pages.ToDictionary(page => page, page => output.Path(page.File));
        AtlasPage[] changed = [.. pages.Where(page => !before.Contains(page.Line) || !File.Exists(files[page]))];
        Parallel.ForEach(changed, page => page.Write(files[page]));
        var pictureLines = pages.SelectMany((page, number) => page.PictureLines(number));
        output.Write("atlas.txt", string.Join('\n', [.. pages.Select(page => page.Line), columns, .. pictureLines, ""]));
        output.Write("rigs.txt", string.Concat(figures.SelectMany(figure => figure.Lines).Select(line => line + "\n")));
        output.RemoveOthers();
        return [.. changed.Select(page => page.File)];
    }
}

/// <summary>
/// The result of a run: number of pictures, names of those that had to be painted, number of pages, and files of the pages
/// that were written.
/// </summary>
sealed record BakedArt(int Pictures, IReadOnlyCollection<string> Painted, int Pages, IReadOnlyCollection<string> Written)
{
    public override string ToString() => $"{Pictures} pictures, {Painted.Count} painted; {Pages} pages, {Written.Count} written";
}
