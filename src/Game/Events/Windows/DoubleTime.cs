namespace Cubegrove.Game.Events;

/// <summary>Says how long all that is collected still counts twice. Else there is nothing to see.</summary>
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
