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

    /// <summary>A part of the movement, during which the speed changes evenly.</summary>
    readonly record struct Phase(SpinState State, double Seconds, float StartSpeed, float EndSpeed)
    {
        /// <summary>Degrees by which the wheel turns in this phase.</summary>
        public double Angle => AngleAfter(Seconds);
        public double AngleAfter(double seconds) => seconds * (StartSpeed + (EndSpeed - StartSpeed) * seconds / Seconds / 2);
    }

    readonly double start, end;
    readonly Phase[] phases;

    public WheelSpin(double start, double end, float topSpeed)
    {
        this.start = start;
        phases =
        [
            new(SpinState.speedUp, .1f, 0, -DrawnBack),
            new(SpinState.speedUp, .1f, -DrawnBack, 0),
            new(SpinState.speedUp, topSpeed / SpeedUp, 0, topSpeed),
            new(SpinState.uniformSpeed, TopSpeedSeconds, topSpeed, topSpeed),
            new(SpinState.speedDown, (topSpeed - Slow) / SpeedDown, topSpeed, Slow),
            new(SpinState.toStop, LastSeconds * .3f, Slow, Slowest),
            new(SpinState.toStop, LastSeconds * .7f, Slowest, 0),
        ];
        // to end at the target angle, the wheel stays at top speed for longer; so it always slows down in the same way
        var missing = (end - start - phases.Sum(static phase => phase.Angle)) % 360;
        if (missing < 0) missing += 360;
        phases[3] = phases[3] with { Seconds = TopSpeedSeconds + missing / topSpeed };
        this.end = start + phases.Sum(static phase => phase.Angle);
    }

    /// <summary>Returns the angle and the state of the wheel at the given time after the start, in seconds.</summary>
    public (double Angle, SpinState State) After(double seconds)
    {
        var angle = start;
        foreach (var phase in phases)
        {
            if (seconds < phase.Seconds) return (angle + phase.AngleAfter(seconds), phase.State);
            seconds -= phase.Seconds;
            angle += phase.Angle;
        }
        return (end, SpinState.none);
    }
}
