using System.Numerics;
namespace Cubegrove.Game.Board;

// Animated pictures. Their pose depends only on the time and is calculated when they are drawn.

/// <summary>Picture of a cube. It pulses slowly, in step with the others, while its group would create a special piece.</summary>
sealed class CubeSprite : Sprite
{
    const float BreathSeconds = 2.4f, Grows = .025f, Shines = .2f;

    public bool Breathes;

    protected override void DrawSelf(DrawList list)
    {
        if (!Breathes)
        {
            base.DrawSelf(list);
            return;
        }
        var breath = .5f - .5f * MathF.Cos((float)(Clock.Time % BreathSeconds) * MathF.Tau / BreathSeconds);
        var outside = list.Enter(Matrix3x2.CreateScale(1 + Grows * breath), 1);
        base.DrawSelf(list);
        list.Enter(Matrix3x2.Identity, Shines * breath);
        Glows = true;
        base.DrawSelf(list);
        Glows = false;
        list.Leave(outside);
    }
}

/// <summary>A light that runs over a polished surface every few seconds and ends in a flash.</summary>
sealed class Gleam : Node
{
    const float Interval = 4.6f, WaySeconds = .5f, FlashSeconds = .45f;

    readonly float later = Dice.Looks.Between(0, Interval);
    readonly Sprite light = new("fx/glow") { Glows = true }, star = new("fx/glint") { Glows = true };

    protected override void DrawSelf(DrawList list)
    {
        var time = (float)((Clock.Time + later) % Interval);
        if (time > WaySeconds + FlashSeconds) return;
        var way = Math.Clamp(time / WaySeconds, 0, 1);
        light.Position = new(-.22f + .4f * way, .04f + .16f * MathF.Sin(way * 2));
        (light.Scale, light.Alpha) = (new(.75f), .8f * MathF.Sin(way * MathF.PI));
        var flash = MathF.Sin(Math.Clamp((time - .8f * WaySeconds) / FlashSeconds, 0, 1) * MathF.PI);
        (star.Position, star.Scale, star.Turn, star.Alpha) = (new(.18f, .2f), new(.42f * flash), time * 90, flash);
        light.Draw(list);
        star.Draw(list);
    }
}
