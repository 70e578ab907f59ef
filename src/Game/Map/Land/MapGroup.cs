using System.Globalization;
using System.Numerics;
namespace Cubegrove.Game.Map;

/// <summary>Things that belong together: a house with its fence and its sheep.</summary>
public sealed class MapGroup
{
    public readonly record struct Part(string Drawing, Vector2 Place, float Size);

    public IReadOnlyList<Part> Parts { get; }

    /// <param name="region">The drawings are named after it; those of another one say so: "/meadow-mill".</param>
    /// <param name="things">"mill, field 132 -30, sheep -88 -34 .8": to the right, up, size.</param>
    public MapGroup(string region, string things) => Parts = [.. things.Split(',', StringSplitOptions.TrimEntries).Select(thing => Read(region, thing.Split(' ')))];

    static Part Read(string region, string[] words)
    {
        float Number(int word, float otherwise) => word < words.Length ? float.Parse(words[word], CultureInfo.InvariantCulture) : otherwise;
        return new(words[0][0] == '/' ? $"map{words[0]}" : $"map/{region}-{words[0]}", new(Number(1, 0), Number(2, 0)), Number(3, 1));
    }

    /// <summary>Where it is seen, if it stands at 0, 0.</summary>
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
