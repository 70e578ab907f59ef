using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>
/// Painted pictures in a folder that several checkouts and bakers may share. A picture's file is named by all it was painted from,
/// so its content never changes. What it took from the library is only known after painting: a second file remembers the list.
/// </summary>
sealed class PictureCache
{
    static readonly TimeSpan forgotten = TimeSpan.FromDays(14);

    readonly string folder;
    readonly Library library;

    public PictureCache(string folder, Library library)
    {
        (this.folder, this.library) = (folder, library);
        Directory.CreateDirectory(folder);
    }

    /// <summary>How pictures are painted now: our code, and the library that it paints with.</summary>
    static readonly string painter = SourceSum.OfCode("Drawing") + typeof(SKCanvas).Assembly.FullName;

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

            StillWanted(list);
            StillWanted(file);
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
        Write(file, stream =>
        {
            using var writer = new BinaryWriter(stream);
            cutout.Write(writer);
            writer.Write(pixels);
        });
        Write(ListFile(sketch), stream =>
        {
            using var writer = new StreamWriter(stream);
            foreach (var (kind, name) in loans.Taken) writer.WriteLine($"{kind}\t{name}");
        });
        return new(sketch, cutout, file);
    }

    /// <summary>Others use this cache too: only what nobody has asked for in a long time goes.</summary>
    public void Tidy()
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
            if (file.LastWriteTimeUtc < DateTime.UtcNow - forgotten) file.Delete();
    }

    static void StillWanted(string file)
    {
        if (File.GetLastWriteTimeUtc(file) < DateTime.UtcNow - forgotten / 2) File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
    }

    string ListFile(Sketch sketch) => Path.Combine(folder, $"{SourceSum.Of(painter, sketch.Recipe)}.taken");

    string PictureFile(Sketch sketch, IEnumerable<(string Kind, string Name)> taken) =>
        Path.Combine(folder, $"{SourceSum.Of([painter, sketch.Recipe, .. taken.Select(thing => $"{thing} {library.Looks(thing.Kind, thing.Name)}")])}.picture");

    /// <summary>Two bakers may write the same file at once: each writes its own and moves it into place.</summary>
    static void Write(string file, Action<Stream> write)
    {
        var own = $"{file}.{Guid.NewGuid():n}";
        using (var stream = File.Create(own)) write(stream);
        File.Move(own, file, overwrite: true);
    }
}
