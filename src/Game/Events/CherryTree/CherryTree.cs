using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>A tree with a bough for each stage. Those that are done are in full blossom, and on the next one it grows with what is collected.</summary>
public sealed class CherryTree : Node
{
    const float High = 620, Least = .05f, Most = .92f;

    /// <summary>Where the boughs end, and which way they look.</summary>
    static readonly (Vector2 Place, float Side)[] Places = [(new(-206, 10), 1), (new(212, 24), -1), (new(-142, 150), -1), (new(146, 164), 1), (new(0, 252), 1)];

    readonly Picture[] blossoms = [.. Places.Select(static place => Bough("cherry/bough", place))];
    readonly Space mSky = Sky();

    public CherryTree()
    {
        Height = High;
        Add(new Picture("cherry/tree") { Height = High }.With([.. Places.Select(static place => Bough("cherry/bough-bare", place))]).With(blossoms).With(mSky));
    }

    static Picture Bough(string picture, (Vector2 Place, float Side) at) => new(picture) { Width = 250, Floats = true, Position = at.Place, Scale = new(at.Side, 1) };

    /// <param name="part">Of the stage, from 0 to 1.</param>
    public void Show(int stage, float part)
    {
        foreach (var (i, blossom) in blossoms.Index())
        {
            var size = i < stage || i == stage && part >= 1 ? 1 : i > stage ? 0 : Least + (Most - Least) * part;
            blossom.Scale = new(Places[i].Side * size, size);
        }
    }

    /// <summary>Petals fly from a bough that has opened.</summary>
    public void Celebrate(int stage) => mSky.Celebrate(blossoms[stage], "sound_StarArrival");
}
