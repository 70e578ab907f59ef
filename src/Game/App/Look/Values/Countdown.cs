namespace Cubegrove.Game.App.Look;

/// <summary>Shows the remaining time of something, with a clock that ticks until the time is over.</summary>
public static class Countdown
{
    const float Wide = 200;

    /// <param name="format">Formats the time, if the default format does not fit.</param>
    public static Pill New(Func<int> secondsLeft, Func<int, string>? format = null)
    {
        var pill = Pill("ui/clock");
        pill.Width = Wide;
        pill.Attach(new Ticks(secondsLeft, format));
        return pill;
    }

    sealed class Ticks(Func<int> secondsLeft, Func<int, string>? format) : Behaviour
    {
        int? shown;

        protected override void OnShown() => Every(1, Tick);

        void Tick()
        {
            var (pill, seconds) = ((Pill)Node, secondsLeft());
            if (seconds == shown) return;
            shown = seconds;
            if (format == null) pill.Caption.ShowTimeLeft(seconds); else pill.Caption.Show(format(seconds));
            if (seconds > 0) pill.Symbol.ShakeTurn(.3f, 14);
        }
    }
}
