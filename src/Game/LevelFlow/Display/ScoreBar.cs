using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Bar that shows the score, with three stars that light up when they are won.</summary>
public sealed class ScoreBar : Node
{
    const float StarSize = 54;

    /// <summary>Positions of the stars on the bar, from 0 to 1. A star is won when the bar reaches it.</summary>
    static readonly float[] StarPositions = GameUtils.StarRatios;

    readonly Picture mBar = new("ui/bar") { Wide = true, Height = 40 }, mFill = new("ui/bar-fill") { Wide = true, Tall = true };
    readonly Picture[] mHollows = [.. StarPositions.Select(static _ => new Picture("ui/star-hollow") { Width = StarSize })];
    readonly Picture[] mStarList = [.. StarPositions.Select(static _ => new Picture("ui/star") { Width = StarSize, Active = false })];

    public ScoreBar()
    {
        (Wide, Height, Pad) = (true, StarSize, new(0, 0, StarSize / 3, 0));
        Add(mBar.With(mFill)).Add(mHollows).Add(mStarList);
    }

    /// <summary>Filled part of the bar, from 0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>Shows the given number of stars. Returns true if one of them is new.</summary>
    public bool ShowStars(int count)
    {
        var isNew = false;
        for (var i = 0; i < mStarList.Length; i++)
        {
            var star = mStarList[i];
            if (star.Active == i < count) continue;
            star.Active = i < count;
            if (!star.Active) continue;
            isNew = true;
            star.KillTweens();
            star.Scale = Vector2.Zero;
            new Sequence(star).Append(star.ScaleTo(2, .1f).Ease(Ease.OutSine)).Append(star.ScaleTo(1, .1f).Ease(Ease.OutSine));
        }
        return isNew;
    }

    protected override void ArrangeContent(Rect room)
    {
        base.ArrangeContent(room);
        // at least as wide as its picture, so that the round ends keep their shape
        mFill.IsVisible = Part > 0;
        mFill.Arrange(mFill.Box with { Width = MathF.Max(mFill.Need.X, mFill.Box.Width * Part) });
        for (var i = 0; i < StarPositions.Length; i++)
        {
            var x = mBar.Box.X + mBar.Box.Width * StarPositions[i] - StarSize / 2;
            mHollows[i].Arrange(mHollows[i].Box with { X = x });
            if (mStarList[i].Active) mStarList[i].Arrange(mStarList[i].Box with { X = x });
        }
    }
}
