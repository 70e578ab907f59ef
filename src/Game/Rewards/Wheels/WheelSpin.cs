namespace Cubegrove.Game.Rewards;

public enum SpinState { none, speedUp, uniformSpeed, speedDown, toStop }

/// <summary>
/// How a heavy wheel turns until it stands at a given angle: it is drawn back a little, pushed, runs, and rolls out ever more slowly.
/// Where it is can be asked for any moment, so that it ends in the same place at any frame rate. Angles count clockwise, in degrees.
/// </summary>
public sealed class WheelSpin
{
    /// <summary>Degrees a second.</summary>
    const float DrawnBack = 120, SpeedUp = 1200, SpeedDown = 200, Slow = 150, Slowest = 50;
    const float HoldsFor = 1, RollsOutFor = 2.5f;

    /// <param name="From">Its speed at the beginning, then at the end of the leg.</param>
    readonly record struct Leg(SpinState State, double Seconds, float From, float To)
    {
        public double Way => WayAfter(Seconds);
        public double WayAfter(double seconds) => seconds * (From + (To - From) * seconds / Seconds / 2);
    }

    readonly double start, end;
    readonly Leg[] legs;

    public WheelSpin(double start, double end, float topSpeed)
    {
        this.start = start;
        legs =
        [
            new(SpinState.speedUp, .1f, 0, -DrawnBack), new(SpinState.speedUp, .1f, -DrawnBack, 0), new(SpinState.speedUp, topSpeed / SpeedUp, 0, topSpeed),
            new(SpinState.uniformSpeed, HoldsFor, topSpeed, topSpeed),
            new(SpinState.speedDown, (topSpeed - Slow) / SpeedDown, topSpeed, Slow),
            new(SpinState.toStop, RollsOutFor * .3f, Slow, Slowest), new(SpinState.toStop, RollsOutFor * .7f, Slowest, 0),
        ];
        // it runs on for the part of a turn that is still missing: so it never stops short, and the last pegs always pass as slowly
        var missing = (end - start - legs.Sum(static leg => leg.Way)) % 360;
        if (missing < 0) missing += 360;
        legs[3] = legs[3] with { Seconds = HoldsFor + missing / topSpeed };
        this.end = start + legs.Sum(static leg => leg.Way);
    }

    /// <summary>Where it stands so many seconds after its beginning, and what it does there.</summary>
    public (double Angle, SpinState State) After(double seconds)
    {
        var angle = start;
        foreach (var leg in legs)
        {
            if (seconds < leg.Seconds) return (angle + leg.WayAfter(seconds), leg.State);
            seconds -= leg.Seconds;
            angle += leg.Way;
        }
        return (end, SpinState.none);
    }
}
