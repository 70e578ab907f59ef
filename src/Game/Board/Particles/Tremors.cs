using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// What a blast does to all around it: a wave runs out and pushes the pieces aside for a moment, and a strong one jolts the whole board.
/// Only how things are drawn changes. Nothing moves for the rules or the pointer, and while nobody looks it costs nothing.
/// </summary>
public sealed class Tremors
{
    /// <summary>How fast a wave runs, in board units a second; how often a piece swings in a second, and how soon it is at rest.</summary>
    const float Speed = 14, Swings = 3.6f, Calms = 9;
    const float Lasts = .7f, JoltSwings = 11;
    const int Most = 24;

    /// <param name="Push">How far the next piece is moved.</param>
    /// <param name="Reach">Where not much more than a third of that is left.</param>
    /// <param name="Jolt">How far the whole board is moved.</param>
    readonly record struct Wave(Vector2 From, float Push, float Reach, float Jolt, double Began);

    readonly Wave[] waves = new Wave[Most];
    int next;
    double endsAt;

    public bool Any => Clock.Time < endsAt;

    public void Add(Vector2 from, float push, float reach, float jolt = 0)
    {
        waves[next] = new(from, push, reach, jolt, Clock.Time);
        next = (next + 1) % Most;
        endsAt = Clock.Time + Lasts;
    }

    /// <summary>How far aside what rests at a place is seen now.</summary>
    public Vector2 PushAt(Vector2 place)
    {
        var (sum, now) = (Vector2.Zero, Clock.Time);
        foreach (ref readonly var wave in waves.AsSpan())
        {
            var way = place - wave.From;
            var distance = way.Length();
            var time = (float)(now - wave.Began) - distance / Speed;
            if (time is <= 0 or > Lasts || distance < .01f || distance > 4 * wave.Reach) continue;
            sum += way / distance * wave.Push * MathF.Exp(-distance / wave.Reach - Calms * time) * MathF.Sin(time * Swings * MathF.Tau);
        }
        return sum;
    }

    /// <summary>Where the whole board is seen now: it drops, springs back and comes to rest.</summary>
    public Vector2 Jolt
    {
        get
        {
            var sum = Vector2.Zero;
            foreach (ref readonly var wave in waves.AsSpan())
            {
                var time = (float)(Clock.Time - wave.Began);
                if (wave.Jolt == 0 || time > Lasts) continue;
                var (down, aside) = (MathF.Cos(time * JoltSwings * MathF.Tau), MathF.Sin(time * JoltSwings * .7f * MathF.Tau));
                sum += new Vector2(.5f * aside, -down) * wave.Jolt * MathF.Exp(-Calms * time);
            }
            return sum;
        }
    }
}
