using Cubegrove.Engine;
using Cubegrove.Engine.Lettering;
using Cubegrove.Engine.Pictures;
using Cubegrove.Engine.Ui;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
namespace Cubegrove.Desktop;

/// <summary>
/// The textures on the graphics card. There is one for each page of the picture table, which is loaded when it is first drawn.
/// One of these also contains the letters. Pictures that the game creates have textures of their own. When a page is loaded,
/// pages that have not been drawn for long are deleted from the graphics card.
/// </summary>
sealed class PageTextures : IDisposable
{
    /// <summary>
    /// Number of mipmap levels of letters. Few are enough, since letters are rasterised in the size in which they are shown.
    /// </summary>
    const int LetterLevels = 3;
    /// <summary>Letters are placed at multiples of this number of pixels, so that their mipmaps don't overlap.</summary>
    const int LetterGrid = 1 << LetterLevels - 1;

    /// <summary>Number of frames without use after which a page can be deleted.</summary>
    const int UnusedFrames = 1000;

    readonly GraphicsDevice device;
    readonly Assets assets;
    readonly List<Texture2D?> pages;
    readonly long[] lastDrawn;
    readonly List<(int Page, Task<MipMaps> Pixels)> reading = [];
    long frame;

    public PageTextures(GraphicsDevice device, Assets assets)
    {
        (this.device, this.assets) = (device, assets);
        pages = [.. new Texture2D?[assets.Pictures.Pages.Count]];
        lastDrawn = new long[pages.Count];
    }

    /// <summary>Texture of a page; null if it is not loaded or was deleted.</summary>
    public Texture2D? this[int page] => pages[page];

    /// <summary>Starts to read the pages of pictures that will be drawn soon.</summary>
    public void ReadAhead(IEnumerable<string> pictures)
    {
        foreach (var picture in pictures.Where(assets.Pictures.Has)) Use(assets.Pictures[picture].Page);
    }

    /// <summary>Loads all pages that the quads need, and uploads new letters and new pictures of the game.</summary>
    public void Prepare(ReadOnlySpan<Quad> quads, IReadOnlyList<(int Mask, Quad Opening)> openings)
    {
        while (assets.RuntimePictures.Pending.TryDequeue(out var created)) Replace(created.Page, created.Pixels);
        frame++;
        foreach (ref readonly var quad in quads) Use(quad.Page);
        if (openings.Count > 0) Use(openings[0].Opening.Page);        // all openings use the same page
        if (reading.Count > 0) FinishReading();
        if (assets.Letters.Pending.Count > 0 && pages[assets.Letters.Page] is { } sheet)
        {
            if (sheet.Height < assets.Letters.Bottom) pages[assets.Letters.Page] = sheet = Grow(sheet);
            UploadLetters(sheet, assets.Letters.Pending);
        }
    }

    void Use(int page)
    {
        if (page >= lastDrawn.Length) return;                // a picture created by the game, which is always loaded
        lastDrawn[page] = frame;
        if (pages[page] == null) Read(page);
    }

    /// <summary>Starts to read a page on a background thread, since a new scene can need several pages at once.</summary>
    void Read(int page)
    {
        if (reading.Exists(other => other.Page == page)) return;
        var info = assets.Pictures.Pages[page];
        reading.Add((page, Task.Run(() => Unpack(info))));
    }

    /// <summary>Reads a page and calculates its mipmaps. A damaged page is replaced by a transparent one.</summary>
    static MipMaps Unpack(PageInfo page)
    {
        try { return new(AtlasFile.Read(page.File, out var width, out var height), width, height); }
        catch (Exception error)
        {
            Console.Error.WriteLine($"The pictures of {page.File} can't be read: {error.Message}");
            return new(new byte[page.Width * page.Height * 4], page.Width, page.Height);
        }
    }

    void FinishReading()
    {
        for (var page = 0; page < lastDrawn.Length; page++)
            if (lastDrawn[page] < frame - UnusedFrames && page != assets.Letters.Page) Replace(page, null);
        foreach (var (page, pixels) in reading) pages[page] = Load(pixels.Result, withLetters: page == assets.Letters.Page);
        reading.Clear();
        // Otherwise the memory of the pixels would stay in use for long. Another thread does it while the driver draws the frame.
        _ = Task.Run(static () => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive));
    }

    Texture2D Load(MipMaps pixels, bool withLetters)
    {
        var texture = withLetters
            ? new Texture2D(device, Math.Max(pixels.Width, LetterSheet.Width), assets.Letters.Bottom, true, SurfaceFormat.Color)
            : new Texture2D(device, pixels.Width, pixels.Height, true, SurfaceFormat.Color);
        pixels.Upload(texture);
        return texture;
    }

    void Replace(int page, Pixels? pixels)
    {
        while (pages.Count <= page) pages.Add(null);
        pages[page]?.Dispose();
        pages[page] = pixels == null ? null : Load(new(pixels.Bytes, pixels.Width, pixels.Height), withLetters: false);
    }

    // ---- letters

    /// <summary>Replaces the letters' page by a higher texture with the same content.</summary>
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
    /// Uploads new letters. Neighbours in a row of the sheet are combined into one upload, since each one takes time and a
    /// window can need hundreds of new letters.
    /// </summary>
    static void UploadLetters(Texture2D sheet, List<SheetUpdate> fresh)
    {
        for (int first = 0, end; first < fresh.Count; first = end)
        {
            var strip = PlaceOf(fresh[first]);
            for (end = first + 1; end < fresh.Count && fresh[end].Y == strip.Y && fresh[end].X == strip.Right; end++)
                strip = Rectangle.Union(strip, PlaceOf(fresh[end]));
            Upload(sheet, fresh[first..end], Rectangle.Intersect(strip, sheet.Bounds));
        }
        fresh.Clear();
    }

    /// <summary>Rectangle of a letter, including the free space around it.</summary>
    static Rectangle PlaceOf(SheetUpdate letter) => new(letter.X, letter.Y, WithSpace(letter.Width), WithSpace(letter.Height));

    static int WithSpace(int length) => length + 2 * LetterGrid - 1 & -LetterGrid;

    static void Upload(Texture2D sheet, List<SheetUpdate> letters, Rectangle strip)
    {
        var pixels = new byte[strip.Width * strip.Height * 4];
        foreach (var letter in letters)
            for (var y = 0; y < letter.Height; y++)
                for (var x = 0; x < letter.Width; x++)       // white, premultiplied: all four channels are the coverage
                    pixels.AsSpan((y * strip.Width + letter.X - strip.X + x) * 4, 4).Fill(letter.Coverage[y * letter.Width + x]);
        new MipMaps(pixels, strip.Width, strip.Height, LetterLevels).Upload(sheet, strip.X, strip.Y);
    }

    public void Dispose()
    {
        foreach (var page in pages) page?.Dispose();
    }
}
