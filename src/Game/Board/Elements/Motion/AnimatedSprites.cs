using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Picture of a cube. All cubes whose group would create a special piece pulse slowly at the same time.</summary>
sealed class CubeSprite : Sprite
{
    const float PulseSeconds = 2.4f, Growth = .025f, Brightening = .2f;

    public bool Pulses;

    protected override void DrawSelf(DrawList list)
    {
        if (!Pulses)
        {
            base.DrawSelf(list);
            return;
        }
        var pulse = .5f - .5f * MathF.Cos((float)(Clock.Time % PulseSeconds) * MathF.Tau / PulseSeconds);
        var outside = list.Enter(Matrix3x2.CreateScale(1 + Growth * pulse), 1);
        base.DrawSelf(list);
        list.Enter(Matrix3x2.Identity, Brightening * pulse);
        Glows = true;
        base.DrawSelf(list);
        Glows = false;
        list.Leave(outside);
    }
}

/// <summary>A light that runs over a polished surface every few seconds and ends in a flash.</summary>
sealed class Gleam : Node
{
    const float Interval = 4.6f, RunSeconds = .5f, FlashSeconds = .45f;

    /// <summary>Random offset of the time, so that not all pieces gleam at once.</summary>
    readonly float delay = Dice.Looks.Between(0, Interval);
    readonly Sprite light = new("fx/glow") { Glows = true }, star = new("fx/glint") { Glows = true };

    protected override void DrawSelf(DrawList list)
    {
        var time = (float)((Clock.Time + delay) % Interval);
        if (time > RunSeconds + FlashSeconds) return;
        var progress = Math.Clamp(time / RunSeconds, 0, 1);
        light.Position = new(-.22f + .4f * progress, .04f + .16f * MathF.Sin(progress * 2));
        (light.Scale, light.Alpha) = (new(.75f), .8f * MathF.Sin(progress * MathF.PI));
        var flash = MathF.Sin(Math.Clamp((time - .8f * RunSeconds) / FlashSeconds, 0, 1) * MathF.PI);
        (star.Position, star.Scale, star.Turn, star.Alpha) = (new(.18f, .2f), new(.42f * flash), time * 90, flash);
        light.Draw(list);
        star.Draw(list);
    }
}
