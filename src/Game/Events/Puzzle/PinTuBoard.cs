using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>
/// Board of a puzzle: the frame with the pieces that were placed. Positions in <see cref="Content"/> are relative to the middle of the
/// lower left cell.
/// </summary>
public sealed class PinTuBoard : Node
{
    /// <summary>Width of a cell in the units of <see cref="Content"/>. The whole board is enlarged on the screen.</summary>
    public const float Cell = 130;
    const float Size = PuzzlePieceStore.Side * Cell, Enlargement = 1.2f, Frame = 26;

    /// <summary>Ratio of the picture's width to the width of the frame.</summary>
    public const float PictureInFrame = Size * Enlargement / (Size * Enlargement + 2 * Frame);

    readonly Picture mImageDecolor = new("ui/blank") { Width = Size, Alpha = .3f }, mImageNormal = new("ui/blank") { Width = Size };
    readonly Node mPicture;

    public readonly Space Content = new(1 / PictureTable.PixelsPerUnit) { Wide = false, Tall = false, Width = Cell, Height = Cell };

    public PinTuBoard()
    {
        (Width, Height) = (Size * Enlargement + 2 * Frame, Size * Enlargement + 2 * Frame);
        mPicture = new Node { Width = Size, Height = Size, Scale = new(Enlargement) }.With(
            mImageDecolor, Content.In(BottomLeft), mImageNormal);
        Add(new Picture("puzzle/frame") { Wide = true, Tall = true }, mPicture);
    }

    /// <summary>Shows the grey picture below the pieces.</summary>
    public void ShowGrey(string picture)
    {
        mImageDecolor.Image = picture;
        (mImageDecolor.Active, mImageNormal.Active) = (true, false);
    }

    /// <summary>Shows the finished picture, which covers the seams between the pieces after a number of seconds.</summary>
    public void ShowWhole(string picture, float seconds = 0)
    {
        mImageNormal.Image = picture;
        (mImageDecolor.Active, mImageNormal.Active, mImageNormal.Alpha) = (false, true, seconds == 0 ? 1 : 0);
        if (seconds > 0) mImageNormal.FadeTo(1, seconds);
    }

    /// <summary>Returns a photo of the pieces that were placed; null while the board has no size.</summary>
    public Pixels? TakePhoto()
    {
        foreach (var piece in Content.Children)
            if (piece is PieceElement { IsPlaced: false }) piece.IsVisible = false;           // the player still holds it
        return Photo.Of(mPicture);
    }
}
