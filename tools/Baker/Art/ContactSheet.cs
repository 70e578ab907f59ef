using Cubegrove.Baker.Drawing;
using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Art;

/// <summary>
/// Creates a sheet for artists with all pictures whose names contain a word, each in its original size and 64 pixels wide,
/// on a dark and on a light background.
/// </summary>
static class ContactSheet
{
    const int Gap = 12, Small = 64, Caption = 24, MaxWidth = 1800;
    static readonly SKColor[] Backgrounds = [new(0xff2c2a55), new(0xfffff0d8)];

    public static int Save(string word, string file)
    {
        var content = ContentFolder.Find();
        var mistakes = new Mistakes();
        var pictures = Paint(Path.Combine(content, "art"), word, mistakes);
        // the build extracts the font from its package
        using var typeface = SKTypeface.FromFile(Path.Combine(content, "obj/baked/fonts/Inter-Medium.ttf")) ?? SKTypeface.Default;
        using var font = new SKFont(typeface, 15);
        using var sheet = Sheet(pictures, font);
        using var png = sheet.Encode(SKEncodedImageFormat.Png, 100);
        file = Path.GetFullPath(file == "" ? Path.Combine(content, "../out/look.png") : file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, png.ToArray());
        Console.WriteLine($"{pictures.Length} pictures: {file}");
        return mistakes.Print("ART");
    }

    /// <summary>Paints the pictures. Those with mistakes are painted as far as possible.</summary>
    static (Sketch Sketch, SKBitmap Picture)[] Paint(string art, string word, Mistakes mistakes)
    {
        var library = Library.Read(art, mistakes);
        var sketches = DrawingFile.All(art, mistakes)
            .SelectMany(drawing => drawing.Sketches())
            .Where(sketch => sketch.Names.Any(name => name.Contains(word)));
        return [.. sketches.AsParallel().AsOrdered().Select(sketch =>
        {
            var picture = new SKBitmap(1, 1);
            mistakes.Try(() => picture = sketch.Paint(new(library), mistakes), sketch.Head);
            return (sketch, picture);
        })];
    }

    static SKBitmap Sheet((Sketch Sketch, SKBitmap Picture)[] pictures, SKFont font)
    {
        var places = new List<SKPointI>();
        int x = 0, y = 0, rowHeight = 0, width = 1;
        foreach (var (_, picture) in pictures)
        {
            var size = CellSize(picture);
            if (x > 0 && x + size.Width > MaxWidth) (x, y, rowHeight) = (0, y + rowHeight, 0);
            places.Add(new(x, y));
            (x, rowHeight) = (x + size.Width, Math.Max(rowHeight, size.Height));
            width = Math.Max(width, x);
        }

        var sheet = new SKBitmap(width, y + rowHeight + 1);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColors.White);
        foreach (var ((sketch, picture), place) in pictures.Zip(places)) Paint(canvas, sketch.Name, picture, place, font);
        return sheet;
    }

    static SKSizeI CellSize(SKBitmap picture)
    {
        var background = BackgroundSize(picture);
        return new(Backgrounds.Length * background.Width + Gap, background.Height + Caption + Gap);
    }

    static SKSizeI BackgroundSize(SKBitmap picture) => new(picture.Width + Small + 3 * Gap, Math.Max(picture.Height, Small) + 2 * Gap);

    static void Paint(SKCanvas canvas, string name, SKBitmap picture, SKPointI place, SKFont font)
    {
        using var paint = new SKPaint();
        canvas.DrawText(name, place.X + Gap, place.Y + Caption - 6, SKTextAlign.Left, font, paint);
        var background = BackgroundSize(picture);
        for (var i = 0; i < Backgrounds.Length; i++)
        {
            paint.Color = Backgrounds[i];
            var box = SKRect.Create(place.X + i * background.Width, place.Y + Caption, background.Width, background.Height);
            canvas.DrawRect(box, paint);
            canvas.DrawBitmap(picture, box.Left + Gap, box.Top + Gap, SKSamplingOptions.Default);
            var scale = (float)Small / Math.Max(picture.Width, picture.Height);
            var small = SKRect.Create(box.Right - Gap - Small, box.Top + Gap, picture.Width * scale, picture.Height * scale);
            canvas.DrawBitmap(picture, small, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
