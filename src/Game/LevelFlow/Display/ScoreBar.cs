using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Score bar with three stars.</summary>
public sealed class ScoreBar : Node
{
    const float StarSize = 54;

    /// <summary>Parts of the full score at which a star is won. The stars stand at these places of the bar.</summary>
    static readonly float[] Places = [.32f, .71f, .99f];

    readonly Picture mBar = new("ui/bar") { Wide = true, Height = 40 }, mFill = new("ui/bar-fill") { Wide = true, Tall = true };
    readonly Picture[] mHollows = [.. Places.Select(static _ => new Picture("ui/star-hollow") { Width = StarSize })];
    readonly Picture[] mStarList = [.. Places.Select(static _ => new Picture("ui/star") { Width = StarSize, Active = false })];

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
        // never narrower than the drawing, because its round ends would be squeezed
        mFill.Seen = Part > 0;
        mFill.Arrange(mFill.Box with { Width = MathF.Max(mFill.Need.X, mFill.Box.Width * Part) });
        for (var i = 0; i < Places.Length; i++)
        {
            var x = mBar.Box.X + mBar.Box.Width * Places[i] - StarSize / 2;
            mHollows[i].Arrange(mHollows[i].Box with { X = x });
            if (mStarList[i].Active) mStarList[i].Arrange(mStarList[i].Box with { X = x });
        }
    }
}
