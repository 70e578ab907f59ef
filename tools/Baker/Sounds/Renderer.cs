using Cubegrove.Engine.Sounds;
namespace Cubegrove.Baker.Sounds;

/// <summary>Renders a score to samples.</summary>
static class Renderer
{
    public const int Rate = SoundFile.Rate;
    /// <summary>Samples added after the last note, in which notes and reverb fade out.</summary>
    const int Tail = 4 * Rate;
    /// <summary>Volume below which the end of a sound is cut off, as a share of its peak.</summary>
    const float Silence = .0016f;

    public static Stereo Render(Score score)
    {
        var mix = new Mix((score.Loops ? score.LoopSamples : (int)(score.Notes.Max(one => one.Note.At) * Rate)) + Tail);
        uint seed = 1;
        foreach (var (layer, note) in score.Notes) Voice.Render(layer, note, mix, seed++);
        if (score.Loops)
        {
            WrapEnd(mix.Direct, score.LoopSamples);
            WrapEnd(mix.ReverbInput, score.LoopSamples);
        }

        var sound = mix.Direct;
        if (score.Reverb > 0) Add(Reverb.Of(mix.ReverbInput, score.RoomSize, score.Loops), score.Reverb, sound);
        if (!score.Loops) CutSilence(sound);
        return sound;
    }

    /// <summary>Mixes the sound that continues beyond the loop's end into its beginning, so that the loop repeats seamlessly.</summary>
    static void WrapEnd(Stereo sound, int length)
    {
        for (var i = length; i < sound.Length; i++)
        {
            sound.Left[i - length] += sound.Left[i];
            sound.Right[i - length] += sound.Right[i];
        }
        sound.Truncate(length);
    }

    static void Add(Stereo reverb, float volume, Stereo sound)
    {
        for (var i = 0; i < sound.Length; i++)
        {
            sound.Left[i] += reverb.Left[i] * volume;
            sound.Right[i] += reverb.Right[i] * volume;
        }
    }

    /// <summary>Cuts off the silence at the end and fades the sound out before it.</summary>
    static void CutSilence(Stereo sound)
    {
        const int fade = 400;
        var silence = sound.Peak * Silence;
        var end = sound.Length;
        while (end > fade && MathF.Abs(sound.Left[end - 1]) <= silence && MathF.Abs(sound.Right[end - 1]) <= silence) end--;
        sound.Truncate(end);
        sound.Each((sample, i) => sample * MathF.Min(1, (end - i) / (float)fade));
    }
}
