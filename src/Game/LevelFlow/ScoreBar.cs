using System.Numerics;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The score on its way to three stars.</summary>
public sealed class ScoreBar : Picture
{
    /// <summary>Where the stars stand: the parts of the full score at which each is won.</summary>
    static readonly float[] Places = [.32f, .71f, .99f];

    readonly Picture fill = new("ui/bar-fill") { Wide = true, Tall = true };
    readonly Picture[] hollows = [.. Places.Select(static _ => new Picture("ui/star-hollow") { Width = 50, Floats = true })];
    readonly Picture[] mStarList = [.. Places.Select(static _ => new Picture("ui/star") { Width = 56, Floats = true })];

    public ScoreBar() : base("ui/bar")
    {
        (Wide, Height) = (true, 34);
        Add(fill).Add(hollows).Add(mStarList);
        foreach (var star in mStarList) star.Active = false;
    }

    /// <summary>0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>Shows so many stars. Yes: one of them is new.</summary>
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
        // never narrower than high, or its round ends would be squeezed
        fill.Arrange(fill.Box with { Width = MathF.Max(fill.Box.Height, fill.Box.Width * Part) });
        for (var i = 0; i < Places.Length; i++)
        {
            Place(hollows[i], Places[i]);
            if (mStarList[i].Active) Place(mStarList[i], Places[i]);
        }
    }

    void Place(Node star, float part) => star.Arrange(star.Box with { X = Box.Width * part - star.Box.Width / 2 });
}
