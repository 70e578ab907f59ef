namespace Cubegrove.Game.Events;

/// <summary>
/// Animation of the cherry blossom event over the window of a won level: the collected pieces fly to the progress bar of the stage, which
/// grows with each arrival.
/// </summary>
public sealed class SnowmanVictoryWidget : GainWidget
{
    readonly Bar mProgressFG;
    readonly int target, count;
    /// <summary>Progress at the end of the animation.</summary>
    readonly int end;
    /// <summary>Number of collected pieces that one flying picture stands for.</summary>
    readonly int piecesPerPicture;
    /// <summary>Progress that the bar shows. It grows up to <see cref="arrived"/>.</summary>
    float shown;
    /// <summary>Progress including all pictures that have reached the bar.</summary>
    float arrived;

    /// <param name="count">Pieces that were collected in the level.</param>
    /// <param name="progress">Progress of the stage, including these pieces.</param>
    public SnowmanVictoryWidget(Snowman2021Stage stage, int count, int progress)
        : this(stage, count, progress, Picture(stage.Picture, Large), Bar()) { }

    SnowmanVictoryWidget(Snowman2021Stage stage, int count, int progress, Picture icon, Bar bar)
        : base(stage.Picture, new Node { Width = 560 }.With(Plate(Cream, icon, bar)), icon)
    {
        (mProgressFG, this.count, target, end) = (bar, count, stage.Target, Math.Min(progress, stage.Target));
        var start = progress - count;
        Copies = end - start;
        piecesPerPicture = (end - start + Copies - 1) / Copies;
        shown = arrived = start;
        mTextNum.Show($"×{count}");
        mProgressFG.Show(start, target);
    }

    protected override IEnumerator<Wait> Prepare()
    {
        yield return Wait.Seconds(.3f);
    }

    protected override void OnArrived() => arrived = Math.Min(arrived + piecesPerPicture, end);
    protected override bool IsCounted => shown >= end;

    protected override void OnUpdate()
    {
        if (shown >= arrived) return;
        shown = Math.Min(shown + Clock.Passed * count, arrived);
        mProgressFG.Show((int)shown, target);
    }
}
