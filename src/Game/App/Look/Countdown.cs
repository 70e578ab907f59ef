namespace Cubegrove.Game.App.Look;

/// <summary>How long something still runs. Its clock ticks until it is over.</summary>
public static class Countdown
{
    const float Wide = 200;

    public static Pill New(Func<int> secondsLeft)
    {
        var pill = Pill("ui/clock");
        pill.Width = Wide;
        pill.Attach(new Ticks(secondsLeft));
        return pill;
    }

    sealed class Ticks(Func<int> secondsLeft) : Behaviour
    {
        int? shown;

        protected override void OnShown() => Every(1, Tick);

        void Tick()
        {
            var (pill, seconds) = ((Pill)Node, secondsLeft());
            if (seconds == shown) return;
            shown = seconds;
            pill.Caption.ShowTimeLeft(seconds);
            if (seconds > 0) pill.Symbol.ShakeTurn(.3f, 14);
        }
    }
}
