using System.Text.RegularExpressions;
using Cubegrove.Baker.Drawing.Style;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Painting;

static partial class Fill
{
    /// <summary>
    /// Sets the paint to a colour or to a gradient within the box: v(…) goes down, h(…) across, d(…) diagonally, r(…)
    /// spreads from the centre, g(…) from the upper left. Its stops are colours, each with an optional position in percent;
    /// without positions they are spread evenly.
    /// </summary>
    public static void Use(this SKPaint paint, string fill, SKRect box, float opacity)
    {
        var gradient = Gradient().Match(fill);
        if (!gradient.Success)
        {
            var colour = Colour.Read(fill);
            (paint.Shader, paint.Color) = (null, colour.WithAlpha((byte)(colour.Alpha * opacity)));
            return;
        }
        string[][] stops =
            [.. gradient.Groups["stops"].Value.Split(',').Select(stop => stop.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        SKColor[] colours = [.. stops.Select(stop => Colour.Read(stop.FirstOrDefault("")))];
        float[] places =
            [.. stops.Select((stop, i) => stop.Length > 1 ? Number.Read(stop[1]) / 100 : i / MathF.Max(1, stops.Length - 1))];
        var unit = new SKMatrix(MathF.Max(box.Width, .01f), 0, box.Left, 0, MathF.Max(box.Height, .01f), box.Top, 0, 0, 1);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * opacity));
        paint.Shader = gradient.Groups["way"].Value switch
        {
            "v" => SKShader.CreateLinearGradient(new(0, 0), new(0, 1), colours, places, SKShaderTileMode.Clamp, unit),
            "h" => SKShader.CreateLinearGradient(new(0, 0), new(1, 0), colours, places, SKShaderTileMode.Clamp, unit),
            "d" => SKShader.CreateLinearGradient(new(0, 0), new(1, 1), colours, places, SKShaderTileMode.Clamp, unit),
            "r" => SKShader.CreateRadialGradient(new(.5f, .5f), .5f, colours, places, SKShaderTileMode.Clamp, unit),
            _ => SKShader.CreateRadialGradient(new(.38f, .3f), .8f, colours, places, SKShaderTileMode.Clamp, unit),
        };
    }

    [GeneratedRegex(@"^(?<way>[vhdrg])\((?<stops>.*)\)$")]
    private static partial Regex Gradient();
}
