using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>
/// Painted pictures. The file of each is named by all it was painted from, so its content never changes.
/// What it took from the library is only known after painting: a second file remembers the list.
/// </summary>
sealed class PictureCache(CacheFolder folder, Library library)
{
    /// <summary>How pictures are painted now: our code, and the library that it paints with.</summary>
    static readonly string Painter = SourceSum.OfCode("Drawing") + typeof(SKCanvas).Assembly.FullName;

    /// <summary>The picture as it would be painted now, or null.</summary>
    public Painted? Find(Sketch sketch)
    {
        try
        {
            var list = ListFile(sketch);
            var taken = File.ReadLines(list).Select(line => line.Split('\t')).Select(words => (words[0], words[1]));
            var file = PictureFile(sketch, taken);
            using var reader = new BinaryReader(File.OpenRead(file));
            var cutout = Cutout.Read(reader);
            if (reader.BaseStream.Length - reader.BaseStream.Position != cutout.ByteCount) return null;

            CacheFolder.StillWanted(list);
            CacheFolder.StillWanted(file);
            return new(sketch, cutout, file);
        }
        catch (IOException)                                  // not there, or cut off
        {
            return null;
        }
    }

    public Painted Keep(Sketch sketch, Loans loans, Cutout cutout, byte[] pixels)
    {
        var file = PictureFile(sketch, loans.Taken);
        CacheFolder.Write(file, own =>
        {
            using var writer = new BinaryWriter(File.Create(own));
            cutout.Write(writer);
            writer.Write(pixels);
        });
        CacheFolder.Write(ListFile(sketch), own => File.WriteAllLines(own, loans.Taken.Select(thing => $"{thing.Kind}\t{thing.Name}")));
        return new(sketch, cutout, file);
    }

    string ListFile(Sketch sketch) => folder.Path($"{SourceSum.Of(Painter, sketch.Recipe)}.taken");

    string PictureFile(Sketch sketch, IEnumerable<(string Kind, string Name)> taken) =>
        folder.Path($"{SourceSum.Of([Painter, sketch.Recipe, .. taken.Select(thing => $"{thing} {library.Looks(thing.Kind, thing.Name)}")])}.picture");
}
