using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Tree with a branch for each stage of the event. The blossom of a branch grows with the progress of its stage.</summary>
public sealed class CherryTree : Node
{
    const float TreeHeight = 620;
    /// <summary>Scale of a blossom when its stage begins, and just before the stage is completed. After that it is 1.</summary>
    const float FirstScale = .05f, LastScale = .92f;

    /// <summary>Position of each branch, and the horizontal scale of its picture: −1 mirrors it.</summary>
    static readonly (Vector2 Place, float Side)[] Branches =
        [(new(-206, 10), 1), (new(212, 24), -1), (new(-142, 150), -1), (new(146, 164), 1), (new(0, 252), 1)];

    readonly Picture[] blossoms = [.. Branches.Select(static branch => NewBranch("cherry/bough", branch))];
    readonly Space mOverlay = Overlay();

    public CherryTree()
    {
        Height = TreeHeight;
        Picture[] bare = [.. Branches.Select(static branch => NewBranch("cherry/bough-bare", branch))];
        Add(new Picture("cherry/tree") { Height = TreeHeight }.With(bare).With(blossoms).With(mOverlay));
    }

    static Picture NewBranch(string picture, (Vector2 Place, float Side) branch) =>
        new(picture) { Width = 250, Floats = true, Position = branch.Place, Scale = new(branch.Side, 1) };

    /// <param name="part">Progress of the current stage, from 0 to 1.</param>
    public void Show(int stage, float part)
    {
        foreach (var (i, blossom) in blossoms.Index())
        {
            var scale = ScaleOf(i, stage, part);
            blossom.Scale = new(Branches[i].Side * scale, scale);
        }
    }

    static float ScaleOf(int branch, int stage, float part)
    {
        if (branch > stage) return 0;
        var isDone = branch < stage || part >= 1;
        return isDone ? 1 : float.Lerp(FirstScale, LastScale, part);
    }

    /// <summary>Plays an effect on the blossom of a completed stage.</summary>
    public void Celebrate(int stage) => mOverlay.Celebrate(blossoms[stage], "sound_StarArrival");
}
