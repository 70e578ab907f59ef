namespace Cubegrove.Baker.Art;

/// <summary>Arranges rectangles on as few pages as possible, with a small gap around each.</summary>
static class Packing
{
    /// <summary>Maximum width and height of a texture in pixels.</summary>
    public const int MaxTexture = 4096;
    /// <summary>
    /// Maximum size of a page with several pictures, so that it is written again quickly after one of them has changed.
    /// </summary>
    const int MaxSharedPage = 2048;
    const int Gap = 4;
    /// <summary>A page is divided into strips of this width in pixels. For each, the end of the used area is stored.</summary>
    const int Step = 4;

    public readonly record struct Size(int Width, int Height);
    public readonly record struct Spot(int Item, int X, int Y);
    public sealed record Page(int Width, int Height, IReadOnlyList<Spot> Spots);

    /// <summary>Divides pictures into pages. Large ones get a page of their own.</summary>
    public static IEnumerable<Page> Pack(IReadOnlyList<Size> items)
    {
        var order = Enumerable.Range(0, items.Count).OrderByDescending(i => items[i].Height).ThenByDescending(i => items[i].Width).ToList();
        foreach (var item in order.Where(i => IsLarge(items[i]))) yield return Alone(items, item);

        order.RemoveAll(i => IsLarge(items[i]));
        while (order.Count > 0)
        {
            var page = order.Count > 1 ? Fill(items, order) : Alone(items, order[0]);
            yield return page;
            order.RemoveAll(page.Spots.Select(spot => spot.Item).ToHashSet().Contains);
        }
    }

    /// <summary>Returns whether a picture gets a page of its own. Showing it then loads no other large pictures into memory.</summary>
    static bool IsLarge(Size item) => item.Width * item.Height >= 1 << 18 || Math.Max(item.Width, item.Height) > MaxSharedPage - Gap;

    static Page Alone(IReadOnlyList<Size> items, int item) =>
        new(RoundUp(items[item].Width, 4), RoundUp(items[item].Height, 4), [new(item, 0, 0)]);

    /// <summary>Fills a page with as many pictures as fit: the highest first, each as far up and then left as possible.</summary>
    static Page Fill(IReadOnlyList<Size> items, List<int> order)
    {
        var width = Width(order.Select(i => items[i]));
        var skyline = new int[width / Step];                 // lower end of the used area in each strip
        var spots = new List<Spot>();
        foreach (var item in order)
        {
            var columns = RoundUp(items[item].Width + Gap, Step) / Step;
            var height = items[item].Height + Gap;
            if (Highest(skyline, columns) is not var (column, top) || top + height > MaxSharedPage) continue;

            spots.Add(new(item, column * Step + Gap / 2, top + Gap / 2));
            skyline.AsSpan(column, columns).Fill(top + height);
        }
        return new(width, RoundUp(skyline.Max(), 16), spots);
    }

    /// <summary>
    /// Width of a page: the smallest power of two that gives a square page with some free space and holds the widest
    /// picture.
    /// </summary>
    static int Width(IEnumerable<Size> items)
    {
        long area = 0;
        var widest = 0;
        foreach (var (width, height) in items) (area, widest) = (area + (width + Gap) * (height + Gap), Math.Max(widest, width + Gap));
        var page = 256;
        while (page < widest || page < MaxSharedPage && (long)page * page * .92 < area) page *= 2;
        return page;
    }

    /// <summary>Returns the highest free place for a picture that covers a number of strips; null if it is too wide.</summary>
    static (int Column, int Top)? Highest(ReadOnlySpan<int> skyline, int columns)
    {
        (int Column, int Top)? best = null;
        for (var column = 0; column + columns <= skyline.Length; column++)
        {
            var top = 0;
            foreach (var taken in skyline.Slice(column, columns)) top = Math.Max(top, taken);
            if (best is null || top < best.Value.Top) best = (column, top);
        }
        return best;
    }

    static int RoundUp(int number, int step) => (number + step - 1) / step * step;
}
