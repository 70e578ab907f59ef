using System.Collections.Concurrent;
using Cubegrove.Baker.Drawing;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Art;

/// <summary>Paints the pictures that are not in the cache yet, on several threads.</summary>
sealed class PicturePainter(Library library, PictureCache cache, Mistakes mistakes)
{
    readonly ConcurrentBag<string> newlyPainted = [];

    /// <summary>Names of the pictures that had to be painted.</summary>
    public IReadOnlyCollection<string> NewlyPainted => newlyPainted;

    /// <summary>Returns all pictures from the cache or newly painted, except for those with mistakes.</summary>
    public IReadOnlyCollection<Painted> Paint(IEnumerable<Sketch> sketches)
    {
        var painted = new ConcurrentBag<Painted>();
        // pictures are assigned to the cores one by one; otherwise one core would get many large ones and be the last by far
        var oneByOne = Partitioner.Create(sketches, EnumerablePartitionerOptions.NoBuffering);
        var onEachCore = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(oneByOne, onEachCore, sketch => mistakes.Try(() =>
        {
            if ((cache.Find(sketch) ?? Paint(sketch)) is { } picture) painted.Add(picture);
        }, sketch.Head));
        return painted;
    }

    Painted? Paint(Sketch sketch)
    {
        var tracked = new TrackedLibrary(library);
        var own = new Mistakes();
        using var picture = sketch.Paint(tracked, own);
        mistakes.AddAll(own);
        if (own.Any) return null;

        newlyPainted.Add(sketch.Name);
        var (cutout, pixels) = Cutout.Of(picture, keepsBorder: sketch.Sides("nine").Length > 0);
        if (Math.Max(cutout.Width, cutout.Height) > Packing.MaxTexture)
        {
            var size = $"{cutout.Width} x {cutout.Height}";
            throw new Mistake($"'{sketch.Name}' is {size}: no texture may be wider or higher than {Packing.MaxTexture}");
        }
        return cache.Keep(sketch, tracked, cutout, pixels);
    }
}
