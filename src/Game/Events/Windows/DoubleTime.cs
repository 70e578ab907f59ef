namespace Cubegrove.Game.Events;

/// <summary>Shows for how long collected items still count twice. Hidden while they count once.</summary>
public sealed class DoubleTime : Node
{
    readonly Func<int> secondsLeft;
    readonly Pill mDoubleObj = Pill("ui/double");

    public DoubleTime(Func<int> secondsLeft)
    {
        this.secondsLeft = secondsLeft;
        Add(mDoubleObj);
    }

    protected override void OnShown() => Every(1, () =>
    {
        var seconds = secondsLeft();
        mDoubleObj.Active = seconds > 0;
        if (seconds > 0) mDoubleObj.Caption.Show(GameUtils.FormatSeconds(seconds));
    });
}
