using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Events;

/// <summary>The picture, as far as it is put together, in its frame. A cell counts 130 here, from the middle of the one at the lower left, however large all of it is seen.</summary>
public sealed class PinTuBoard : Node
{
    public const float Cell = 130;
    const float Size = PuzzlePieceStore.Side * Cell, Larger = 1.2f, Frame = 26;

    /// <summary>How much of the frame's side the picture takes, whatever size that has.</summary>
    public const float PictureInFrame = Size * Larger / (Size * Larger + 2 * Frame);

    readonly Picture mImageDecolor = new("ui/blank") { Width = Size, Alpha = .3f }, mImageNormal = new("ui/blank") { Width = Size };
    readonly Node mPicture;

    public readonly Space Content = new(1 / PictureTable.PixelsPerUnit) { Wide = false, Tall = false, Width = Cell, Height = Cell };

    public PinTuBoard()
    {
        (Width, Height) = (Size * Larger + 2 * Frame, Size * Larger + 2 * Frame);
        mPicture = new Node { Width = Size, Height = Size, Scale = new(Larger) }.With(mImageDecolor, Content.In(BottomLeft), mImageNormal);
        Add(new Picture("puzzle/frame") { Wide = true, Tall = true }, mPicture);
    }

    /// <summary>Below the pieces.</summary>
    public void ShowGrey(string picture)
    {
        mImageDecolor.Image = picture;
        (mImageDecolor.Active, mImageNormal.Active) = (true, false);
    }

    /// <summary>Shows the finished picture; the seams vanish in so many seconds.</summary>
    public void ShowWhole(string picture, float seconds = 0)
    {
        mImageNormal.Image = picture;
        (mImageDecolor.Active, mImageNormal.Active, mImageNormal.Alpha) = (false, true, seconds == 0 ? 1 : 0);
        if (seconds > 0) mImageNormal.FadeTo(1, seconds);
    }

    /// <summary>Of what is put together. Nothing, as long as it has no size.</summary>
    public Pixels? TakePhoto()
    {
        foreach (var piece in Content.Children)
            if (piece is PieceElement { IsPlaced: false }) piece.Seen = false;           // still in the player's hand
        return Photo.Of(mPicture);
    }
}
