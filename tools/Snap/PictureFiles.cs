using Cubegrove.Engine.Pictures;
using SkiaSharp;
namespace Cubegrove.Snap;

/// <summary>
/// Saves the pictures of a run: the last one under the given name, others with the number of their step, and a sheet with all of these.
/// </summary>
sealed class PictureFiles(string name)
{
    const int SheetWidth = 1600, FewestColumns = 5, Gap = 8;

    readonly List<Pixels> steps = [];

    public void Save(Pixels picture) => Write(name, picture.ToPng());

    public void SaveStep(int step, Pixels picture)
    {
        steps.Add(picture);
        Write(Named(name, $"{step:0000}"), picture.ToPng());
    }

    /// <summary>Saves all steps side by side on one sheet, to check an animation. Large pictures are reduced.</summary>
    public void SaveSheet()
    {
        if (steps.Count == 0) return;
        var columns = Math.Max(FewestColumns, (SheetWidth - Gap) / (steps[0].Width + Gap));
        float width = Math.Min((SheetWidth - Gap) / columns - Gap, steps[0].Width);
        var height = width * steps[0].Height / steps[0].Width;
        var rows = (steps.Count + columns - 1) / columns;
        using var sheet = SKSurface.Create(new SKImageInfo(SheetWidth, (int)(rows * (height + Gap)) + Gap));
        for (var i = 0; i < steps.Count; i++)
        {
            using var picture = SKImage.FromEncodedData(steps[i].ToPng());
            var place = SKRect.Create(Gap + i % columns * (width + Gap), Gap + i / columns * (height + Gap), width, height);
            sheet.Canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        Write(Named(name, "all"), sheet);
    }

    public static string Named(string name, string addition) =>
        Path.Combine(Path.GetDirectoryName(name)!, $"{Path.GetFileNameWithoutExtension(name)}-{addition}.png");

    public static void Write(string file, SKSurface sheet)
    {
        using var image = sheet.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        Write(file, png.ToArray());
    }

    static void Write(string file, byte[] png)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png);
    }
}
