using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>The moves that the board asks a piece for. Its record has the new cell already.</summary>
partial class BoardElementBase
{
    static readonly Func<float, float> ShuffleEase = Ease.InOutBackBy(1.56f);

    /// <summary>Moves to another cell when the board is shuffled.</summary>
    public void ShuffleToCell()
    {
        ComeToFront();
        MoveToCell(1).Ease(ShuffleEase);
    }

    /// <summary>To a neighbouring cell: one that walks, or that gives way.</summary>
    public void StepToCell()
    {
        OnStep();
        MoveToCell(.2f).Ease(Ease.OutSine).Delay(.1f);
    }

    /// <summary>It walks.</summary>
    protected virtual void OnStep() { }

    /// <summary>Taps and refill wait until it is there, or gone.</summary>
    Tween MoveToCell(float seconds)
    {
        status.movingPieces++;
        teleportStep = -1;
        UpdateDepth();
        return MoveTo(PlaceOf(mData.x, mData.y), seconds)
            .Then(() =>
            {
                mData.falling = false;
                ComeToRest();
            })
            .Finally(() => status.movingPieces--);
    }

    /// <summary>Moves to its new cell when the board scrolls.</summary>
    public void ScrollToCell(float seconds)
    {
        UpdateDepth();
        ScrollTo(mData.x, mData.y, seconds);
    }

    /// <summary>Out of the board, when it scrolls.</summary>
    public void ScrollOutAndDestroy(int x, int y, float seconds)
    {
        mSpriteGroup.Depth = DepthAt(x, y);
        ScrollTo(x, y, seconds).Then(Destroy);
    }

    Tween ScrollTo(int x, int y, float seconds) => MoveTo(PlaceOf(x, y), seconds).Ease(Ease.OutSine).Delay(.2f);

    /// <summary>How long cubes take to become one.</summary>
    protected const float MergeSeconds = .3f;

    /// <summary>Draws back a little, then flies into a cell and is gone: the new special piece there is made of it.</summary>
    public void MergeInto(int x, int y)
    {
        const float seconds = MergeSeconds / 2;
        Vector2 from = Position, to = PlaceOf(x, y);
        ComeToFront();
        Depth = -1;
        OnMerge();
        new Sequence(this)
            .Append(MoveTo(from + .4f * (from - to), seconds)).Join(mSpriteGroup.ScaleTo(1.05f, seconds))
            .Append(MoveTo(to, seconds).Ease(Ease.InQuad)).Join(mSpriteGroup.ScaleTo(1, seconds).Ease(Ease.InQuad))
            .Then(Destroy);
    }

    /// <summary>Shows how it looks on that flight.</summary>
    protected virtual void OnMerge() { }
}
