using System.Diagnostics;
using Cubegrove.Baker.Drawing;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Art;

/// <summary>Turns the drawings into pages of pictures, a table of their names, and the build and movements of figures.</summary>
static class ArtBaker
{
    public static int Bake(string art, string output, string cacheFolder)
    {
        var watch = Stopwatch.StartNew();
        var mistakes = new Mistakes();
        var library = Library.Read(art, mistakes);
        if (mistakes.Any) return mistakes.Tell("ART");            // or every drawing that misses something would complain

        var (sketches, figures) = Read(art, mistakes);
        CheckNames(sketches, mistakes);
        var cache = new PictureCache(cacheFolder, library);
        var easel = new Easel(library, cache, mistakes);
        var pictures = easel.Paint(sketches);
        if (mistakes.Any) return mistakes.Tell("ART");

        AtlasPage[] pages = [.. pictures.GroupBy(picture => picture.Sketch.Group).OrderBy(group => group.Key, StringComparer.Ordinal).SelectMany(AtlasPage.Lay)];
        var written = Write(pages, figures, new(output));
        cache.Tidy();
        Console.WriteLine($"art: {pictures.Count} pictures, {easel.Fresh} painted; {pages.Length} pages, {written} written, "
            + $"{pages.Sum(page => (long)page.TextureBytes) >> 20} MiB as textures; {watch.ElapsedMilliseconds} ms");
        return 0;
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

    static void CheckNames(IEnumerable<Sketch> sketches, Mistakes mistakes)
    {
        var first = new Dictionary<string, Sketch>();
        foreach (var sketch in sketches)
            foreach (var name in sketch.Names)
                if (!first.TryAdd(name, sketch)) mistakes.Add(new($"another picture is called '{name}': {Place.Of(first[name].Head)}", sketch.Head));
    }

    /// <summary>Only pages that show something new. How many there were.</summary>
    static int Write(AtlasPage[] pages, IEnumerable<Figure> figures, OutputFolder output)
    {
        const string columns = "# name page x y width height left top fullWidth fullHeight nine edge pad (each: left,top,right,bottom)";
        var table = output.Path("atlas.txt");
        var before = File.Exists(table) ? File.ReadLines(table).ToHashSet() : [];
        (AtlasPage Page, string File)[] changed = [.. pages.Select(page => (page, output.Path(page.File))).Where(page => !File.Exists(page.Item2) || !before.Contains(page.page.Line))];
        Parallel.ForEach(changed, page => page.Page.Write(page.File));
        output.Write("atlas.txt", string.Join('\n', [.. pages.Select(page => page.Line), columns, .. pages.SelectMany((page, number) => page.PictureLines(number)), ""]));
        output.Write("rigs.txt", string.Concat(figures.SelectMany(figure => figure.Lines).Select(line => line + "\n")));
        output.RemoveOthers();
        return changed.Length;
    }
}
