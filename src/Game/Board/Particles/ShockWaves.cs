using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Shock waves of blasts. A wave runs outwards and pushes the pieces aside for a moment; a strong one also shakes the whole board. This
/// only changes where the pieces are drawn. Their real positions, which taps and rules use, stay the same.
/// </summary>
public sealed class ShockWaves
{
    /// <summary>Speed of a wave in board units per second.</summary>
    const float Speed = 14;
    /// <summary>Oscillations per second of a piece, and of the whole board.</summary>
    const float Frequency = 3.6f, JoltFrequency = 11;
    /// <summary>How fast the oscillations fade: their strength is e^(−Damping × seconds).</summary>
    const float Damping = 9;
    /// <summary>Duration of the oscillations in seconds.</summary>
    const float Duration = .7f;
    /// <summary>Number of waves that are kept; a new one replaces the oldest.</summary>
    const int MaxWaves = 24;

    /// <summary>A wave, with the parameters of <see cref="Add"/> and its start time.</summary>
    readonly record struct Wave(Vector2 From, float Push, float Reach, float Jolt, double Began);

    readonly Wave[] waves = new Wave[MaxWaves];
    int next;
    double endsAt;

    public bool Any => Clock.Time < endsAt;

    /// <summary>Starts a shock wave.</summary>
    /// <param name="push">Largest offset of a piece near the centre, in board units. Negative to pull pieces towards the centre.</param>
    /// <param name="reach">Distance from the centre at which the offset is only about a third of that, in board units.</param>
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
            var fromCentre = place - wave.From;
            var distance = fromCentre.Length();
            var time = (float)(now - wave.Began) - distance / Speed;
            if (time is <= 0 or > Duration || distance < .01f || distance > 4 * wave.Reach) continue;
            var strength = MathF.Exp(-distance / wave.Reach - Damping * time) * MathF.Sin(time * Frequency * MathF.Tau);
            sum += fromCentre / distance * wave.Push * strength;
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
