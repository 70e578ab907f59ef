using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Preview of a level that has more rows below the board. The level starts with a view of the lowest rows and then scrolls up to the board.
/// </summary>
partial class GamePlay
{
    /// <summary>Scroll speed in board units per second.</summary>
    const float IntroSpeed = 5;

    readonly List<BoardElementBase> reservePreviewObjects = [];

    /// <summary>Shows the lowest rows. The rules are paused until <see cref="EndReserveRows"/> is called.</summary>
    public void ShowReserveRows()
    {
        EndReserveRows();
        if (status.reserveCells.Count == 0) return;
        foreach (var reserve in status.reserveCells)
        {
            if (reserve.itemType == EItemType.none) continue;
            var piece = MakePiece(reserve, rollsBell: false);
            var position = new Vector2(reserve.x * Scale_X, reserve.y * Scale_Y);
            if (CreatePieceObject(piece, mContent, position) is { } element) reservePreviewObjects.Add(element);
        }
        var lowest = Math.Min(mBorder.minY, status.reserveCells.Min(static cell => cell.y));
        mContent.Position.Y = (mBorder.minY - lowest) * Scale_Y;
        status.introScrollDuration = mContent.Position.Y / IntroSpeed;
        status.inputLocked = true;
    }

    /// <summary>Scrolls up to the board and ends the preview.</summary>
    public IEnumerator<Wait> ScrollReserveRowsAway()
    {
        if (status.reserveCells.Count == 0) yield break;
        yield return mContent.MoveYTo(0, status.introScrollDuration).Ease(Ease.Linear).Delay(.5f);
        EndReserveRows();
    }

    /// <summary>Ends the preview at once: moves the board to its normal position and starts the rules.</summary>
    public void EndReserveRows()
    {
        mContent.KillTweens();
        mContent.Position = default;
        foreach (var element in reservePreviewObjects) element.Destroy();
        reservePreviewObjects.Clear();
        if (status.inputLocked) ReleaseHoldAfter(0);
    }
}
