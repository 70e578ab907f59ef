using System.Security.Cryptography;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing;

/// <summary>The visible part of a painted picture: its rectangle, the full picture's size, and a checksum of the pixels.</summary>
sealed record Cutout(int Left, int Top, int Width, int Height, int FullWidth, int FullHeight, string Sum)
{
    public int ByteCount => Width * Height * 4;

    /// <summary>
    /// Cuts off the transparent border; with "whole" the border is kept, for pictures that are stretched from their
    /// corners.
    /// </summary>
    public static (Cutout, byte[] Pixels) Of(SKBitmap picture, bool whole)
    {
        var seen = whole ? picture.Info.Rect : Seen(picture);
        var pixels = new byte[seen.Width * seen.Height * 4];
        var from = picture.GetPixelSpan();
        for (var y = 0; y < seen.Height; y++)
            from.Slice((seen.Top + y) * picture.RowBytes + seen.Left * 4, seen.Width * 4).CopyTo(pixels.AsSpan(y * seen.Width * 4));
        var sum = Convert.ToHexString(SHA256.HashData(pixels))[..16];
        return (new(seen.Left, seen.Top, seen.Width, seen.Height, picture.Width, picture.Height, sum), pixels);
    }

    public static Cutout Read(BinaryReader from) =>
        new(from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadString());

    public void Write(BinaryWriter to)
    {
        foreach (var number in (ReadOnlySpan<int>)[Left, Top, Width, Height, FullWidth, FullHeight]) to.Write(number);
        to.Write(Sum);
    }

    /// <summary>Smallest rectangle with all visible pixels; at least one pixel.</summary>
    static SKRectI Seen(SKBitmap picture)
    {
        const byte nothing = 1;
        var pixels = picture.GetPixelSpan();
        int left = picture.Width, top = picture.Height, right = 0, bottom = 0;
        for (var y = 0; y < picture.Height; y++)
            for (var x = 0; x < picture.Width; x++)
                if (pixels[y * picture.RowBytes + x * 4 + 3] > nothing)
                {
                    (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
                    (top, bottom) = (Math.Min(top, y), y + 1);
                }
        return right > 0 ? new(left, top, right, bottom) : new(0, 0, 1, 1);
    }
}
