using System.Numerics;
namespace Cubegrove.Game.Shop;

/// <summary>Shows how full the piggy bank is, and from which amount on it can be opened.</summary>
public sealed class PiggyBankBar : Element
{
    readonly Picture mImageProgress = new("ui/bar-fill") { Wide = true, Tall = true }, mImageSign = new("board/hammer") { Width = 58 };
    readonly Text[] mTextRequireList = [Label(Violet), Label(Violet), Label(Violet)];
    /// <summary>Amount in the bank, and the amount from which it can be opened, as shares of a full bank.</summary>
    float filledShare, openShare;

    public PiggyBankBar()
    {
        Height = 84;
        var bar = new Picture("ui/bar") { Wide = true, Height = 38, Anchor = new(0, .3f) }.With(mImageProgress);
        Fill(
            bar,
            mImageSign.At(TopLeft, over: 0),
            mTextRequireList[0].At(BottomLeft, over: 0),
            mTextRequireList[1].At(BottomLeft, over: 0),
            mTextRequireList[2].At(BottomRight, over: 0));
    }

    public void Show(int gold, int canBuy, int full)
    {
        (filledShare, openShare) = ((float)gold / full, (float)canBuy / full);
        foreach (var (text, number) in mTextRequireList.Zip([0, canBuy, full])) text.Show(number);
    }

    protected override void ArrangeContent(Rect room)
    {
        base.ArrangeContent(room);
        mImageProgress.IsVisible = filledShare > 0;
        var width = MathF.Max(mImageProgress.Need.X, mImageProgress.Box.Width * MathF.Min(1, filledShare));
        mImageProgress.Arrange(mImageProgress.Box with { Width = width });
        foreach (var mark in (Node[])[mImageSign, mTextRequireList[1]])
            mark.Position = new Vector2(room.Width * openShare - mark.Want.X / 2, 0);
    }
}
