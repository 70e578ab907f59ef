namespace Cubegrove.Game.Rewards;

/// <summary>Pointer at the rim of a wheel. Each passing peg pushes its tip aside until the tip slips off, clicks and swings back.</summary>
public sealed class WheelPointer : Node
{
    /// <summary>A peg touches the tip within this distance on both sides, measured as a part of the distance between two pegs.</summary>
    const float Reach = .3f;
    /// <summary>Angle at which the tip slips off a peg, in degrees, and the properties of the spring that moves the pointer back.</summary>
    const float MaxAngle = 24, Stiffness = 1500, Friction = 16;
    /// <summary>Longest time step of the spring, in seconds. With longer steps, the simulation would be unstable.</summary>
    const float LongestStep = 1 / 30f;
    /// <summary>Shortest time between two clicks, in seconds.</summary>
    const float MinClickInterval = .045f;
    /// <summary>Below this number of pegs per second, another sound is played.</summary>
    const float SlowPegs = 5;

    const float PictureWidth = 108, PivotAboveMiddle = 15;

    /// <summary>Speed of the pointer, in degrees per second.</summary>
    float speed;

    public WheelPointer()
    {
        Floats = true;
        Add(new Picture("luck/pointer") { Width = PictureWidth, Floats = true, Position = new(0, -PivotAboveMiddle) });
    }

    /// <summary>
    /// Moves the pointer with the pegs. The parameters are the numbers of pegs that had passed at the last frame, and that have passed now.
    /// At a whole number, a peg is exactly at the tip.
    /// </summary>
    public void OnPegsMoved(double before, double now)
    {
        var side = Math.Sign(now - before);
        if (Math.Floor(now - side * Reach) != Math.Floor(before - side * Reach))
        {
            var isSlow = Math.Abs(now - before) < SlowPegs * Clock.Passed;
            SoundThrottle.Instance.Play(isSlow ? "sound_wheel_notch" : "sound_wheel_peg", MinClickInterval);
        }

        var touching = (float)(now - Math.Round(now)) * side + Reach;
        if (touching is <= 0 or >= 2 * Reach) return;
        var pushed = MaxAngle * touching / (2 * Reach);
        if (Turn * side < pushed) (Turn, speed) = (pushed * side, 0);
    }

    protected override void OnUpdate()
    {
        var time = MathF.Min(Clock.Passed, LongestStep);
        speed -= (Stiffness * Turn + Friction * speed) * time;
        Turn += speed * time;
    }
}
