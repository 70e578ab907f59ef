namespace Cubegrove.Baker.Drawing;

/// <summary>A painted picture. Its pixels are only read from the cache when a page has to be written.</summary>
sealed record Painted(Sketch Sketch, Cutout Cutout, string File)
{
    public byte[] Pixels()
    {
        using var stream = System.IO.File.OpenRead(File);
        var pixels = new byte[Cutout.ByteCount];
        stream.Seek(-pixels.Length, SeekOrigin.End);
        stream.ReadExactly(pixels);
        return pixels;
    }
}
