using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Shows the rows below the board at the start of a level, from the lowest one up to the board.</summary>
partial class GamePlay
{
    /// <summary>Scroll speed in board units per second.</summary>
    const float IntroSpeed = 5;

    readonly List<BoardElementBase> reservePreviewObjects = [];

    public void ShowReserveRows()
    {
        EndReserveRows();
        if (status.reserveCells.Count == 0) return;
        foreach (var reserve in status.reserveCells)
        {
            var cell = CreateCell(reserve, null);
            if (cell.levelItemType == EItemType.none) continue;
            var piece = MakePieceFromCell(cell, rollsBell: false);
            var position = new Vector2(cell.x * Scale_X, cell.y * Scale_Y);
            if (CreatePieceObject(piece, mContent, position) is { } element) reservePreviewObjects.Add(element);
        }
        var lowest = Math.Min(mBorder.minY, status.reserveCells.Min(static cell => cell.y));
        mContent.Position.Y = (mBorder.minY - lowest) * Scale_Y;
        status.introScrollDuration = mContent.Position.Y / IntroSpeed;
        status.inputLocked = true;
    }

    public IEnumerator<Wait> ScrollReserveRowsAway()
    {
        if (status.reserveCells.Count == 0) yield break;
        yield return mContent.MoveYTo(0, status.introScrollDuration).Ease(Ease.Linear).Delay(.5f);
        EndReserveRows();
    }

    /// <summary>Ends the preview and moves the board to its normal position.</summary>
    public void EndReserveRows()
    {
        mContent.KillTweens();
        mContent.Position = default;
        foreach (var element in reservePreviewObjects) element.Destroy();
        reservePreviewObjects.Clear();
        if (status.inputLocked) ReleaseHoldAfter(0);
    }
}
