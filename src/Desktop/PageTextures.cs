using Cubegrove.Engine;
using Cubegrove.Engine.Lettering;
using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Ui;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
namespace Cubegrove.Desktop;

/// <summary>
/// Pages of pictures on the graphics card: the baked ones from when they are seen, one of them with the letters,
/// and those that the game makes while it runs. Whoever has long not been seen makes room when others come: the old scene for the new one.
/// </summary>
sealed class PageTextures : IDisposable
{
    /// <summary>Letters are painted at the size at which they are shown: they need few smaller copies.</summary>
    const int LetterLevels = 3;
    /// <summary>Letters lie on multiples of this, and so do their smaller copies.</summary>
    const int LetterGrid = 1 << LetterLevels - 1;

    /// <summary>In frames.</summary>
    const int Long = 1000;

    readonly GraphicsDevice device;
    readonly Assets assets;
    readonly List<Texture2D?> pages;
    readonly long[] lastSeen;
    readonly List<(int Page, Task<MipMaps> Pixels)> reading = [];
    long frame;

    public PageTextures(GraphicsDevice device, Assets assets)
    {
        (this.device, this.assets) = (device, assets);
        pages = [.. new Texture2D?[assets.Pictures.Pages.Count]];
        lastSeen = new long[pages.Count];
    }

    /// <summary>None for a picture that was released.</summary>
    public Texture2D? this[int page] => pages[page];

    /// <summary>Takes in all that a list of quads needs and the card still lacks.</summary>
    public void Prepare(ReadOnlySpan<Quad> quads, IReadOnlyList<(int Mask, Quad Opening)> openings)
    {
        while (assets.Made.Fresh.TryDequeue(out var made)) Take(made.Page, made.Pixels);
        frame++;
        foreach (ref readonly var quad in quads) See(quad.Page);
        if (openings.Count > 0) See(openings[0].Opening.Page);        // all have the same
        if (reading.Count > 0) TakeRead();
        if (assets.Letters.Fresh.Count > 0 && pages[assets.Letters.Page] is { } sheet)
        {
            if (sheet.Height < assets.Letters.Bottom) pages[assets.Letters.Page] = sheet = Grow(sheet);
            TakeLetters(sheet, assets.Letters.Fresh);
        }
    }

    void See(int page)
    {
        if (page >= lastSeen.Length) return;                 // one that the game has made
        lastSeen[page] = frame;
        if (pages[page] == null) Read(page);
    }

    /// <summary>A new scene may need several pages: each is read on a core of its own.</summary>
    void Read(int page)
    {
        if (reading.Exists(other => other.Page == page)) return;
        var info = assets.Pictures.Pages[page];
        reading.Add((page, Task.Run(() => Unpack(info))));
    }

    /// <summary>A damaged page costs its own pictures: nothing is seen of them.</summary>
    static MipMaps Unpack(PageInfo page)
    {
        try { return new(AtlasFile.Read(page.File, out var width, out var height), width, height); }
        catch (Exception error)
        {
            Console.Error.WriteLine($"The pictures of {page.File} can't be read: {error.Message}");
            return new(new byte[page.Width * page.Height * 4], page.Width, page.Height);
        }
    }

    void TakeRead()
    {
        for (var page = 0; page < lastSeen.Length; page++)
            if (lastSeen[page] < frame - Long && page != assets.Letters.Page) Take(page, null);
        foreach (var (page, pixels) in reading) pages[page] = Load(pixels.Result, withLetters: page == assets.Letters.Page);
        reading.Clear();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);    // the pixels lie on the card now; nobody else would give their room back soon
    }

    Texture2D Load(MipMaps pixels, bool withLetters)
    {
        var texture = withLetters
            ? new Texture2D(device, Math.Max(pixels.Width, LetterSheet.Width), assets.Letters.Bottom, true, SurfaceFormat.Color)
            : new Texture2D(device, pixels.Width, pixels.Height, true, SurfaceFormat.Color);
        pixels.Upload(texture);
        return texture;
    }

    void Take(int page, Pixels? pixels)
    {
        while (pages.Count <= page) pages.Add(null);
        pages[page]?.Dispose();
        pages[page] = pixels == null ? null : Load(new(pixels.Bytes, pixels.Width, pixels.Height), withLetters: false);
    }

    // ---- letters

    /// <summary>Takes along all that is on it.</summary>
    Texture2D Grow(Texture2D sheet)
    {
        var pixels = new byte[sheet.Width * sheet.Height * 4];
        sheet.GetData(pixels);
        var higher = new Texture2D(device, sheet.Width, assets.Letters.Bottom, true, SurfaceFormat.Color);
        new MipMaps(pixels, sheet.Width, sheet.Height).Upload(higher);
        sheet.Dispose();
        return higher;
    }

    /// <summary>
    /// The card waits for each upload to end, so a window full of new letters must not be hundreds of them:
    /// neighbours on a shelf of the sheet go up together.
    /// </summary>
    static void TakeLetters(Texture2D sheet, List<FreshPaint> fresh)
    {
        for (int first = 0, end; first < fresh.Count; first = end)
        {
            var strip = PlaceOf(fresh[first]);
            for (end = first + 1; end < fresh.Count && fresh[end].Y == strip.Y && fresh[end].X == strip.Right; end++) strip = Rectangle.Union(strip, PlaceOf(fresh[end]));
            Upload(sheet, fresh[first..end], Rectangle.Intersect(strip, sheet.Bounds));
        }
        fresh.Clear();
    }

    /// <summary>With the free room around it.</summary>
    static Rectangle PlaceOf(FreshPaint paint) => new(paint.X, paint.Y, paint.Width + 2 * LetterGrid - 1 & -LetterGrid, paint.Height + 2 * LetterGrid - 1 & -LetterGrid);

    static void Upload(Texture2D sheet, List<FreshPaint> letters, Rectangle strip)
    {
        var pixels = new byte[strip.Width * strip.Height * 4];
        foreach (var letter in letters)
            for (var y = 0; y < letter.Height; y++)
                for (var x = 0; x < letter.Width; x++)           // white, premultiplied: all four channels are the coverage
                    pixels.AsSpan((y * strip.Width + letter.X - strip.X + x) * 4, 4).Fill(letter.Coverage[y * letter.Width + x]);
        new MipMaps(pixels, strip.Width, strip.Height, LetterLevels).Upload(sheet, strip.X, strip.Y);
    }

    public void Dispose()
    {
        foreach (var page in pages) page?.Dispose();
    }
}
