using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shock waves of blasts. A wave runs outwards and pushes the pieces aside for a moment; a strong one also shakes the whole board.
/// The waves change only where things are drawn, not their positions for the rules or the pointer.
/// </summary>
public sealed class ShockWaves
{
    /// <summary>Speed of a wave in board units per second.</summary>
    const float Speed = 14;
    /// <summary>Oscillations per second of a piece, and of the whole board.</summary>
    const float Frequency = 3.6f, JoltFrequency = 11;
    /// <summary>Exponential damping of the oscillations, per second.</summary>
    const float Damping = 9;
    /// <summary>Duration of the oscillations in seconds.</summary>
    const float Duration = .7f;
    /// <summary>Number of waves that are kept; a new one replaces the oldest.</summary>
    const int MaxWaves = 24;

    /// <param name="Push">Largest offset of a piece near the centre, in board units.</param>
    /// <param name="Reach">Distance at which the offset has fallen to about a third (1/e), in board units.</param>
    /// <param name="Jolt">Largest offset of the whole board, in board units.</param>
    readonly record struct Wave(Vector2 From, float Push, float Reach, float Jolt, double Began);

    readonly Wave[] waves = new Wave[MaxWaves];
    int next;
    double endsAt;

    public bool Any => Clock.Time < endsAt;

    /// <summary>Starts a shock wave.</summary>
    /// <param name="push">Largest offset of a piece near the centre, in board units.</param>
    /// <param name="reach">Distance at which the offset has fallen to about a third, in board units.</param>
    /// <param name="jolt">Largest offset of the whole board, in board units.</param>
    public void Add(Vector2 from, float push, float reach, float jolt = 0)
    {
        waves[next] = new(from, push, reach, jolt, Clock.Time);
        next = (next + 1) % MaxWaves;
        endsAt = Clock.Time + Duration;
    }

    /// <summary>Returns the current offset of a piece at a position.</summary>
    public Vector2 PushAt(Vector2 place)
    {
        var (sum, now) = (Vector2.Zero, Clock.Time);
        foreach (ref readonly var wave in waves.AsSpan())
        {
            var way = place - wave.From;
            var distance = way.Length();
            var time = (float)(now - wave.Began) - distance / Speed;
            if (time is <= 0 or > Duration || distance < .01f || distance > 4 * wave.Reach) continue;
            var strength = MathF.Exp(-distance / wave.Reach - Damping * time) * MathF.Sin(time * Frequency * MathF.Tau);
            sum += way / distance * wave.Push * strength;
        }
        return sum;
    }

    /// <summary>Current offset of the whole board.</summary>
    public Vector2 Jolt
    {
        get
        {
            var sum = Vector2.Zero;
            foreach (ref readonly var wave in waves.AsSpan())
            {
                var time = (float)(Clock.Time - wave.Began);
                if (wave.Jolt == 0 || time > Duration) continue;
                var (down, aside) = (MathF.Cos(time * JoltFrequency * MathF.Tau), MathF.Sin(time * JoltFrequency * .7f * MathF.Tau));
                sum += new Vector2(.5f * aside, -down) * wave.Jolt * MathF.Exp(-Damping * time);
            }
            return sum;
        }
    }
}
