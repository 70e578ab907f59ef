using System.Globalization;
using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Small scene on the map that consists of several drawings, such as a house with a fence and sheep.</summary>
public sealed class MapGroup
{
    public readonly record struct Part(string Drawing, Vector2 Place, float Size);

    public IReadOnlyList<Part> Parts { get; }

    /// <param name="region">
    /// Name of the region, with which the names of its drawings begin. The drawing of another region is written with a slash and its full
    /// name: "/meadow-mill".
    /// </param>
    /// <param name="things">
    /// Drawings, each with its offset to the right, its offset upwards, and its scale: "mill, field 132 -30, sheep -88 -34 .8".
    /// </param>
    public MapGroup(string region, string things) =>
        Parts = [.. things.Split(',', StringSplitOptions.TrimEntries).Select(thing => Read(region, thing.Split(' ')))];

    static Part Read(string region, string[] words)
    {
        float Number(int word, float defaultValue) =>
            word < words.Length ? float.Parse(words[word], CultureInfo.InvariantCulture) : defaultValue;
        return new(words[0][0] == '/' ? $"map{words[0]}" : $"map/{region}-{words[0]}", new(Number(1, 0), Number(2, 0)), Number(3, 1));
    }

    /// <summary>Middle and half of the size of the area that the drawings cover, relative to the position of the scene.</summary>
    public (Vector2 Middle, Vector2 Half) Extent
    {
        get
        {
            Vector2 lower = new(float.MaxValue), upper = new(float.MinValue);
            foreach (var part in Parts)
            {
                var (middle, half) = MapThing.Extent(part.Drawing, part.Size);
                (lower, upper) = (Vector2.Min(lower, part.Place + middle - half), Vector2.Max(upper, part.Place + middle + half));
            }
            return ((lower + upper) / 2, (upper - lower) / 2);
        }
    }
}
