using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>
/// A cache of painted pictures. The name of each file is a checksum of everything from which the picture was painted. The library items
/// that a picture uses are only known after painting, so a second file lists them.
/// </summary>
sealed class PictureCache(CacheFolder folder, Library library)
{
    /// <summary>
    /// Checksum of the painting code and name of the graphics library. If one of them changes, all pictures are painted
    /// again.
    /// </summary>
    static readonly string Painter = Checksum.OfCode("Drawing") + typeof(SKCanvas).Assembly.FullName;

    /// <summary>Returns the cached picture if it is up to date, else null.</summary>
    public Painted? Find(Sketch sketch)
    {
        try
        {
            var list = ListFile(sketch);
            var used = File.ReadLines(list).Select(line => line.Split('\t')).Select(words => (words[0], words[1]));
            var file = PictureFile(sketch, used);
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

    public Painted Keep(Sketch sketch, TrackedLibrary tracked, Cutout cutout, byte[] pixels)
    {
        var file = PictureFile(sketch, tracked.Used);
        CacheFolder.Write(file, path =>
        {
            using var writer = new BinaryWriter(File.Create(path));
            cutout.Write(writer);
            writer.Write(pixels);
        });
        CacheFolder.Write(ListFile(sketch), path => File.WriteAllLines(path, tracked.Used.Select(item => $"{item.Kind}\t{item.Name}")));
        return new(sketch, cutout, file);
    }

    string ListFile(Sketch sketch) => folder.Path($"{Checksum.Of(Painter, sketch.Recipe)}.used");

    string PictureFile(Sketch sketch, IEnumerable<(string Kind, string Name)> used)
    {
        var looks = used.Select(item => $"{item} {library.AppearanceOf(item.Kind, item.Name)}");
        return folder.Path($"{Checksum.Of([Painter, sketch.Recipe, .. looks])}.picture");
    }
}
