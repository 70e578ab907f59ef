using System.Security.Cryptography;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>The visible part of a painted picture: its rectangle, the full picture's size, and a checksum of the pixels.</summary>
sealed record Cutout(int Left, int Top, int Width, int Height, int FullWidth, int FullHeight, string Checksum)
{
    public int ByteCount => Width * Height * 4;

    /// <summary>Cuts off the transparent border of a picture.</summary>
    /// <param name="keepsBorder">True for pictures that are stretched, whose corners are measured from the border.</param>
    public static (Cutout, byte[] Pixels) Of(SKBitmap picture, bool keepsBorder)
    {
        var visible = keepsBorder ? picture.Info.Rect : VisibleArea(picture);
        var pixels = new byte[visible.Width * visible.Height * 4];
        var from = picture.GetPixelSpan();
        for (var y = 0; y < visible.Height; y++)
        {
            var row = from.Slice((visible.Top + y) * picture.RowBytes + visible.Left * 4, visible.Width * 4);
            row.CopyTo(pixels.AsSpan(y * visible.Width * 4));
        }
        var checksum = Convert.ToHexString(SHA256.HashData(pixels))[..16];
        return (new(visible.Left, visible.Top, visible.Width, visible.Height, picture.Width, picture.Height, checksum), pixels);
    }

    public static Cutout Read(BinaryReader from) =>
        new(from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadString());

    public void Write(BinaryWriter to)
    {
        foreach (var number in (ReadOnlySpan<int>)[Left, Top, Width, Height, FullWidth, FullHeight]) to.Write(number);
        to.Write(Checksum);
    }

    /// <summary>Returns the smallest rectangle with all visible pixels. It contains at least one pixel.</summary>
    static SKRectI VisibleArea(SKBitmap picture)
    {
        const byte invisible = 1;
        var pixels = picture.GetPixelSpan();
        var (width, height) = (picture.Width, picture.Height);
        int left = width, top = height, right = 0, bottom = 0;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (pixels[(y * width + x) * 4 + 3] > invisible)
                {
                    (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
                    (top, bottom) = (Math.Min(top, y), y + 1);
                }
        return right > 0 ? new(left, top, right, bottom) : new(0, 0, 1, 1);
    }
}
