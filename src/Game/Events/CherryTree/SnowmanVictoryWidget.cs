namespace Cubegrove.Game.Events;

/// <summary>What a level has brought flies to the bar of its stage, and that grows with each that arrives.</summary>
public sealed class SnowmanVictoryWidget : GainWidget
{
    readonly Bar mProgressFG;
    readonly int goal, end, step, count;
    float shown, aimed;

    /// <param name="progress">With what the level has brought.</param>
    public SnowmanVictoryWidget(Snowman2021Stage stage, int count, int progress) : this(stage, count, progress, Picture(stage.Picture, Large), Bar()) { }

    SnowmanVictoryWidget(Snowman2021Stage stage, int count, int progress, Picture icon, Bar bar) : base(stage.Picture, new Node { Width = 560 }.With(Plate(Cream, icon, bar)), icon)
    {
        (mProgressFG, this.count, goal, end) = (bar, count, stage.Target, Math.Min(progress, stage.Target));
        var start = progress - count;
        Copies = end - start;
        step = (end - start + Copies - 1) / Copies;
        shown = aimed = start;
        mTextNum.Show($"×{count}");
        mProgressFG.Show(start, goal);
    }

    protected override IEnumerator<Wait> Prepare()
    {
        yield return Wait.Seconds(.3f);
    }

    protected override void OnArrived() => aimed = Math.Min(aimed + step, end);
    protected override bool IsCounted => shown >= end;

    protected override void OnUpdate()
    {
        if (shown >= aimed) return;
        shown = Math.Min(shown + Clock.Passed * count, aimed);
        mProgressFG.Show((int)shown, goal);
    }
}
