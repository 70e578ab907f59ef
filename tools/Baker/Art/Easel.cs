using System.Collections.Concurrent;
using Cubegrove.Baker.Drawing;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Art;

/// <summary>Paints what the cache does not have yet, several pictures at once.</summary>
sealed class Easel(Library library, PictureCache cache, Mistakes mistakes)
{
    readonly ConcurrentBag<string> fresh = [];

    /// <summary>The names of those that had to be painted.</summary>
    public IReadOnlyCollection<string> Fresh => fresh;

    /// <summary>Leaves out what has a mistake.</summary>
    public IReadOnlyCollection<Painted> Paint(IEnumerable<Sketch> sketches)
    {
        var painted = new ConcurrentBag<Painted>();
        Parallel.ForEach(sketches, sketch => mistakes.Try(() =>
        {
            if ((cache.Find(sketch) ?? Paint(sketch)) is { } picture) painted.Add(picture);
        }, sketch.Head));
        return painted;
    }

    Painted? Paint(Sketch sketch)
    {
        var loans = new Loans(library);
        var own = new Mistakes();
        using var picture = sketch.Paint(loans, own);
        mistakes.AddAll(own);
        if (own.Any) return null;

        fresh.Add(sketch.Name);
        var (cutout, pixels) = Cutout.Of(picture, whole: sketch.Sides("nine").Length > 0);
        if (Math.Max(cutout.Width, cutout.Height) > Packing.Most) throw new Mistake($"'{sketch.Name}' is {cutout.Width} x {cutout.Height}: no texture may be wider or higher than {Packing.Most}");
        return cache.Keep(sketch, loans, cutout, pixels);
    }
}
