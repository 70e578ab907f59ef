using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tutorials;

/// <summary>How a guide looks over a level, for those who write one. Players never see it.</summary>
sealed class GuideSheet : WindowBase
{
    const uint Dim = 0x666666, Lit = 0xffffff;

    readonly Speech mTip_1 = Speech(Text("guide_1", Large));
    readonly GuideHand mHand = new() { Active = false };
    readonly Button mNext = Button(Green, "Next", size: Large);

    public GuideSheet()
    {
        mNext.Active = false;
        FillStage(Column(mTip_1, mNext).Wide().In(Bottom), mHand);
        mUI.Pad = new(24, 24, 24, 190);
    }

    /// <summary>Darkens the level once it stands, and lights what is meant: cells, counted from the lower left.</summary>
    public void LightUp(params (int X, int Y)[] places) => After(2.5f, () =>
    {
        if (GamePlay.Instance is not { } board) return;
        GameWindow.Instance!.Light = BGImageSize.Instance!.Light = .4f;
        board.TintCells(Dim);
        board.TintPieces(Dim);
        GridPoint[] cells = [.. places.Select(place => new GridPoint(board.mBorder.minX + place.X, board.mBorder.minY + place.Y))];
        foreach (var cell in cells) board.TintPieceAt(cell, Lit);
        mHand.Active = true;
        mHand.Position = mHand.PositionAt(board.GetCellOnStage(cells[0].x, cells[0].y));
    });
}
