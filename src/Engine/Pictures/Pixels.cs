using System.Runtime.InteropServices;
using SkiaSharp;
namespace Cubegrove.Engine.Pictures;

/// <summary>An image in memory: premultiplied red, green, blue and alpha bytes, row by row from the top.</summary>
public sealed record Pixels(int Width, int Height, byte[] Bytes)
{
    public Pixels(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    internal SKImageInfo Format => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);

    /// <summary>Copies a part of the image; "left" and "bottom" count from the lower left corner.</summary>
    public Pixels Crop(int left, int bottom, int width, int height)
    {
        var part = new Pixels(width, height);
        for (var row = 0; row < height; row++)
            Bytes.AsSpan(((Height - bottom - height + row) * Width + left) * 4, width * 4).CopyTo(part.Bytes.AsSpan(row * width * 4));
        return part;
    }

    /// <summary>Returns a copy in shades of grey.</summary>
    public Pixels ToGrey()
    {
        var grey = new Pixels(Width, Height);
        for (var i = 0; i < Bytes.Length; i += 4)
        {
            var light = (byte)((Bytes[i] * 77 + Bytes[i + 1] * 150 + Bytes[i + 2] * 29) >> 8);
            (grey.Bytes[i], grey.Bytes[i + 1], grey.Bytes[i + 2], grey.Bytes[i + 3]) = (light, light, light, Bytes[i + 3]);
        }
        return grey;
    }

    /// <summary>Encodes the image as PNG. Prefers speed to a small file, since the game stands still meanwhile.</summary>
    public byte[] ToPng()
    {
        using var image = SKImage.FromPixelCopy(Format, Bytes);
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1))!;
        return png.ToArray();
    }

    /// <summary>Decodes an image file; null if it can't be decoded or is wider or higher than the given limit.</summary>
    public static Pixels? Read(byte[] picture, int maxSize = int.MaxValue)
    {
        using var data = SKData.CreateCopy(picture);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width > maxSize || codec.Info.Height > maxSize) return null;
        var pixels = new Pixels(codec.Info.Width, codec.Info.Height);
        var pinned = GCHandle.Alloc(pixels.Bytes, GCHandleType.Pinned);
        try { return codec.GetPixels(pixels.Format, pinned.AddrOfPinnedObject()) == SKCodecResult.Success ? pixels : null; }
        finally { pinned.Free(); }
    }
}
