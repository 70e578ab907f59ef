using Cubegrove.Engine;
using Cubegrove.Engine.Lettering;
using Cubegrove.Engine.Pictures;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
namespace Cubegrove.Desktop;

/// <summary>All pages of pictures on the graphics card: the baked ones, the one with the letters, and those that the game makes while it runs.</summary>
sealed class PageTextures : IDisposable
{
    /// <summary>Letters are painted at the size at which they are shown: they need few smaller copies.</summary>
    const int LetterLevels = 3;
    /// <summary>Letters lie on multiples of this, and so do their smaller copies.</summary>
    const int LetterGrid = 1 << LetterLevels - 1;

    readonly GraphicsDevice device;
    readonly Assets assets;
    readonly List<Texture2D?> pages = [];

    public PageTextures(GraphicsDevice device, Assets assets)
    {
        (this.device, this.assets) = (device, assets);
        foreach (var page in assets.Pictures.Pages) pages.Add(Load(page, withLetters: pages.Count == assets.Letters.Page));
    }

    /// <summary>None for a picture that was released.</summary>
    public Texture2D? this[int page] => pages[page];

    Texture2D Load(PageInfo page, bool withLetters)
    {
        var pixels = AtlasFile.Read(page.File, out var width, out var height);
        var texture = withLetters
            ? new Texture2D(device, Math.Max(width, LetterSheet.Width), height + LetterSheet.Height, true, SurfaceFormat.Color)
            : new Texture2D(device, width, height, true, SurfaceFormat.Color);
        MipMaps.Upload(texture, new(0, 0, width, height), pixels, texture.LevelCount);
        return texture;
    }

    /// <summary>Takes in what was painted or made since the last frame.</summary>
    public void Refresh()
    {
        if (assets.Letters.Fresh.Count > 0) TakeLetters(assets.Letters.Fresh);
        while (assets.Made.Fresh.TryDequeue(out var made)) Take(made.Page, made.Pixels);
    }

    void Take(int page, Pixels? pixels)
    {
        while (pages.Count <= page) pages.Add(null);
        pages[page]?.Dispose();
        pages[page] = null;
        if (pixels == null) return;
        var texture = pages[page] = new(device, pixels.Width, pixels.Height, true, SurfaceFormat.Color);
        MipMaps.Upload(texture, texture.Bounds, pixels.Bytes, texture.LevelCount);
    }

    // ---- letters

    /// <summary>
    /// The card waits for each upload to end, so a window full of new letters must not be hundreds of them:
    /// neighbours on a shelf of the sheet go up together.
    /// </summary>
    void TakeLetters(List<FreshPaint> fresh)
    {
        for (int first = 0, end; first < fresh.Count; first = end)
        {
            var strip = PlaceOf(fresh[first]);
            for (end = first + 1; end < fresh.Count && fresh[end].Y == strip.Y && fresh[end].X == strip.Right; end++) strip = Rectangle.Union(strip, PlaceOf(fresh[end]));
            Upload(fresh[first..end], strip);
        }
        fresh.Clear();
    }

    /// <summary>With the free room around it.</summary>
    static Rectangle PlaceOf(FreshPaint paint) => new(paint.X, paint.Y, paint.Width + 2 * LetterGrid - 1 & -LetterGrid, paint.Height + 2 * LetterGrid - 1 & -LetterGrid);

    void Upload(List<FreshPaint> letters, Rectangle strip)
    {
        var texture = pages[assets.Letters.Page]!;
        strip = Rectangle.Intersect(strip, texture.Bounds);
        var pixels = new byte[strip.Width * strip.Height * 4];
        foreach (var letter in letters)
            for (var y = 0; y < letter.Height; y++)
                for (var x = 0; x < letter.Width; x++)           // white, premultiplied: all four channels are the coverage
                    pixels.AsSpan((y * strip.Width + letter.X - strip.X + x) * 4, 4).Fill(letter.Coverage[y * letter.Width + x]);
        MipMaps.Upload(texture, strip, pixels, LetterLevels);
    }

    public void Dispose()
    {
        foreach (var page in pages) page?.Dispose();
    }
}
