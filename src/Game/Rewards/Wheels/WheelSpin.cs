namespace Cubegrove.Game.Rewards;

public enum SpinState { none, speedUp, uniformSpeed, speedDown, toStop }

/// <summary>
/// Calculates the movement of a heavy wheel that stops at a given angle. The wheel is first drawn back a little, then accelerates, runs,
/// and slows down. The angle can be calculated for any time, so the result doesn't depend on the frame rate.
/// Angles are in degrees, clockwise.
/// </summary>
public sealed class WheelSpin
{
    /// <summary>Speeds in degrees per second; SpeedUp and SpeedDown in degrees per second².</summary>
    const float DrawnBack = 120, SpeedUp = 1200, SpeedDown = 200, Slow = 150, Slowest = 50;
    const float TopSpeedSeconds = 1, LastSeconds = 2.5f;

    /// <param name="From">Speed at the beginning; <paramref name="To"/> is the speed at the end.</param>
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
            new(SpinState.speedUp, .1f, 0, -DrawnBack),
            new(SpinState.speedUp, .1f, -DrawnBack, 0),
            new(SpinState.speedUp, topSpeed / SpeedUp, 0, topSpeed),
            new(SpinState.uniformSpeed, TopSpeedSeconds, topSpeed, topSpeed),
            new(SpinState.speedDown, (topSpeed - Slow) / SpeedDown, topSpeed, Slow),
            new(SpinState.toStop, LastSeconds * .3f, Slow, Slowest),
            new(SpinState.toStop, LastSeconds * .7f, Slowest, 0),
        ];
        // the wheel runs longer at top speed until the end fits the target angle; so the last part is always equally slow
        var missing = (end - start - legs.Sum(static leg => leg.Way)) % 360;
        if (missing < 0) missing += 360;
        legs[3] = legs[3] with { Seconds = TopSpeedSeconds + missing / topSpeed };
        this.end = start + legs.Sum(static leg => leg.Way);
    }

    /// <summary>Returns the angle and the state of the wheel at the given time after the start, in seconds.</summary>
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
