using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Movements to another cell, except for falling. The record of the piece already contains the new cell.</summary>
partial class BoardElementBase
{
    static readonly Func<float, float> ShuffleEase = Ease.InOutBackBy(1.56f);

    /// <summary>Moves to another cell when the board is shuffled.</summary>
    public void ShuffleToCell()
    {
        DrawInFront();
        MoveToCell(1).Ease(ShuffleEase);
    }

    /// <summary>Moves to a neighbouring cell, because this piece walks, or changes places with a piece that walks.</summary>
    public void StepToCell()
    {
        OnStep();
        MoveToCell(.2f).Ease(Ease.OutSine).Delay(.1f);
    }

    /// <summary>Called when the piece moves to a neighbouring cell.</summary>
    protected virtual void OnStep() { }

    /// <summary>Moves to the cell in the record. Taps and the refill are paused until the piece has arrived or was removed.</summary>
    Tween MoveToCell(float seconds)
    {
        status.movingPieces++;
        teleportStep = -1;
        UpdateDepth();
        return MoveTo(PlaceOf(mData.x, mData.y), seconds)
            .Then(() =>
            {
                mData.falling = false;
                DrawOnBoard();
            })
            .Finally(() => status.movingPieces--);
    }

    /// <summary>Moves to its new cell when the board scrolls.</summary>
    public void ScrollToCell(float seconds)
    {
        UpdateDepth();
        ScrollTo(mData.x, mData.y, seconds);
    }

    /// <summary>Moves out of the board when it scrolls, and removes the element.</summary>
    public void ScrollOutAndDestroy(int x, int y, float seconds)
    {
        mSpriteGroup.Depth = DepthAt(x, y);
        ScrollTo(x, y, seconds).Then(Destroy);
    }

    Tween ScrollTo(int x, int y, float seconds) => MoveTo(PlaceOf(x, y), seconds).Ease(Ease.OutSine).Delay(.2f);

    /// <summary>Seconds that cubes need to fly together into a special piece.</summary>
    protected const float MergeSeconds = .3f;

    /// <summary>
    /// Flies to the cell of the new special piece and disappears there. Moves back a little before that, to gain momentum.
    /// </summary>
    public void MergeInto(int x, int y)
    {
        const float seconds = MergeSeconds / 2;
        Vector2 from = Position, to = PlaceOf(x, y);
        DrawInFront();
        Depth = -1;
        OnMerge();
        new Sequence(this)
            .Append(MoveTo(from + .4f * (from - to), seconds)).Join(mSpriteGroup.ScaleTo(1.05f, seconds))
            .Append(MoveTo(to, seconds).Ease(Ease.InQuad)).Join(mSpriteGroup.ScaleTo(1, seconds).Ease(Ease.InQuad))
            .Pause((float)RunningGame.StepLength)            // until the picture of the combined pieces is there
            .Then(Destroy);
    }

    /// <summary>Called when the piece starts to fly into a special piece, to change its picture.</summary>
    protected virtual void OnMerge() { }
}
