namespace Cubegrove.Game.Rewards;

/// <summary>Hangs over the rim of a wheel. Each peg takes its tip along, until it slips off, ticks and swings back.</summary>
public sealed class WheelPointer : Node
{
    /// <summary>A peg touches the tip from here on, in parts of the way between two pegs, and lets it go as far behind.</summary>
    const float Reach = .3f;
    const float Farthest = 24, Stiffness = 1500, Friction = 16;
    /// <summary>A spring this stiff flies off in longer ones.</summary>
    const float LongestStep = 1 / 30f;
    /// <summary>Faster ones are one purr.</summary>
    const float BetweenTicks = .045f;
    /// <summary>Pegs a second. Slower ones are heard one by one.</summary>
    const float SlowPegs = 5;

    const float Across = 108, PivotAboveMiddle = 15;

    float speed;

    public WheelPointer()
    {
        Floats = true;
        Add(new Picture("luck/pointer") { Width = Across, Floats = true, Position = new(0, -PivotAboveMiddle) });
    }

    /// <summary>Pegs go by: so many had done so before, so many have now. It hangs freely in the middle between two.</summary>
    public void Feel(double before, double now)
    {
        var side = Math.Sign(now - before);
        if (Math.Floor(now - side * Reach) != Math.Floor(before - side * Reach))
            SoundThrottle.Instance.Play(Math.Abs(now - before) < SlowPegs * Clock.Passed ? "sound_wheel_notch" : "sound_wheel_peg", BetweenTicks);

        var touching = (float)(now - Math.Round(now)) * side + Reach;
        if (touching is <= 0 or >= 2 * Reach) return;
        var pushed = Farthest * touching / (2 * Reach);
        if (Turn * side < pushed) (Turn, speed) = (pushed * side, 0);
    }

    protected override void OnUpdate()
    {
        var time = MathF.Min(Clock.Passed, LongestStep);
        speed -= (Stiffness * Turn + Friction * speed) * time;
        Turn += speed * time;
    }
}
