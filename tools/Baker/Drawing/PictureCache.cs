using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>
/// A cache of painted pictures. Each file is named by a checksum of everything the picture was painted from, so its content
/// never changes. The library items that a picture uses are only known after painting, so a second file stores their list.
/// </summary>
sealed class PictureCache(CacheFolder folder, Library library)
{
    /// <summary>
    /// Checksum of the painting code and name of the graphics library. If one of them changes, all pictures are painted
    /// again.
    /// </summary>
    static readonly string Painter = SourceSum.OfCode("Drawing") + typeof(SKCanvas).Assembly.FullName;

    /// <summary>Returns the cached picture if it is up to date, else null.</summary>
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

            CacheFolder.MarkAsUsed(list);
            CacheFolder.MarkAsUsed(file);
            return new(sketch, cutout, file);
        }
        catch (IOException)                                  // missing or incomplete file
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

    string PictureFile(Sketch sketch, IEnumerable<(string Kind, string Name)> taken)
    {
        var looks = taken.Select(thing => $"{thing} {library.Looks(thing.Kind, thing.Name)}");
        return folder.Path($"{SourceSum.Of([Painter, sketch.Recipe, .. looks])}.picture");
    }
}
