using Cubegrove.Baker.Drawing;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Baker.Art;

/// <summary>A page of painted pictures, with the lines of the table that tells the game where they are.</summary>
sealed class AtlasPage
{
    readonly IReadOnlyList<(Painted Picture, int X, int Y)> pictures;
    readonly int width;
    readonly int height;

    AtlasPage(string file, Packing.Page page, IReadOnlyList<Painted> group)
    {
        (File, width, height) = (file, page.Width, page.Height);
        pictures = [.. page.Spots.Select(spot => (group[spot.Item], spot.X, spot.Y))];
        Line = $"page {file} {width} {height} {Checksum.Of(pictures.Select(spot => $"{spot.Picture.Cutout.Checksum} {spot.X} {spot.Y}"))}";
    }

    public string File { get; }
    /// <summary>The page's line in the table. It ends with a checksum of the page's content.</summary>
    public string Line { get; }

    /// <summary>
    /// Divides a group of pictures into pages. Pages keep their names from build to build, so that no outdated files remain
    /// in the output.
    /// </summary>
    public static IEnumerable<AtlasPage> Pack(IGrouping<string, Painted> group)
    {
        Painted[] pictures = [.. group.OrderBy(picture => picture.Sketch.Name, StringComparer.Ordinal)];
        var shared = 0;
        foreach (var page in Packing.Pack([.. pictures.Select(picture => new Packing.Size(picture.Cutout.Width, picture.Cutout.Height))]))
        {
            var name = page.Spots is [var alone] && pictures.Length > 1 ? pictures[alone.Item].Sketch.Name.Replace('/', '-')
                : shared++ == 0 ? group.Key
                : $"{group.Key}.{shared}";
            yield return new($"{name}.atlas", page, pictures);
        }
    }

    /// <summary>Returns a table line for each name of each picture, as read by PictureTable.</summary>
    public IEnumerable<string> PictureLines(int page) =>
        from spot in pictures
        let cutout = spot.Picture.Cutout
        let sketch = spot.Picture.Sketch
        from name in sketch.Names
        select $"{name} {page} {spot.X} {spot.Y} {cutout.Width} {cutout.Height} "
            + $"{cutout.Left} {cutout.Top} {cutout.FullWidth} {cutout.FullHeight} "
            + $"{Sides(sketch.Sides("nine"))} {Sides(sketch.Sides("edge"))} {Sides(sketch.Sides("pad"))}";

    static string Sides(int[] sides) => sides.Length == 0 ? "-" : string.Join(',', sides);

    public void Write(string file)
    {
        var pixels = new byte[width * height * 4];
        foreach (var (picture, x, y) in pictures)
        {
            var from = picture.Pixels();
            var row = picture.Cutout.Width * 4;
            for (var down = 0; down < picture.Cutout.Height; down++)
                from.AsSpan(down * row, row).CopyTo(pixels.AsSpan(((y + down) * width + x) * 4));
        }
        AtlasFile.Write(file, pixels, width, height);
    }
}
