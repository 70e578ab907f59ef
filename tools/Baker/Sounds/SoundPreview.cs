using System.Globalization;
using Cubegrove.Engine.Sounds;
namespace Cubegrove.Baker.Sounds;

/// <summary>
/// Saves all sounds whose names contain a word as .wav files, and prints their length, loudness and peak, and their loudness on
/// small loudspeakers. For sound designers.
/// </summary>
static class SoundPreview
{
    /// <summary>Frequency in hertz below which the loudspeakers of a laptop play hardly anything.</summary>
    const float LowestOfSmallSpeakers = 300;

    public static int Save(string word, string folder)
    {
        var content = ContentFolder.Find();
        var baked = Path.Combine(content, "obj/baked/sounds");
        var cache = Environment.GetEnvironmentVariable("CUBEGROVE_BAKE_CACHE") ?? Path.Combine(content, "obj/bake-cache");
        if (SoundBaker.Run(Path.Combine(content, "sounds"), baked, Path.Combine(cache, "sounds")) is not 0 and var failed) return failed;

        folder = Path.GetFullPath(folder == "" ? Path.Combine(content, "../out/sounds") : folder);
        Directory.CreateDirectory(folder);
        foreach (var file in Directory.EnumerateFiles(baked, $"*{word}*.sound").Order(StringComparer.Ordinal))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            var samples = SoundFile.Read(file, out var channels);
            WriteWave(Path.Combine(folder, $"{name}.wav"), samples, channels);
            var (seconds, loudness, peak, onSmallSpeakers) = Measure(file);
            Console.WriteLine(string.Create(
                CultureInfo.InvariantCulture,
                $"{name,-30} {seconds,6:0.00} s {loudness,6:0.0} LUFS {peak,6:0.0} dB {onSmallSpeakers,6:0.0} LUFS on a laptop"));
        }
        Console.WriteLine(folder);
        return 0;
    }

    /// <summary>Measures a baked sound: music by its average loudness, other sounds by their loudest moment.</summary>
    public static (float Seconds, float Loudness, float Peak, float OnSmallSpeakers) Measure(string file)
    {
        var sound = Stereo.Of(SoundFile.Read(file, out var channels), channels);
        var seconds = sound.Length / (float)Renderer.Rate;
        var (loudness, peak) = (LoudnessOf(sound), 20 * MathF.Log10(sound.Peak));
        Filter left = default, right = default;
        for (var i = 0; i < sound.Length; i++)
        {
            sound.Left[i] = left.HighPass(sound.Left[i], LowestOfSmallSpeakers, .7f);
            sound.Right[i] = right.HighPass(sound.Right[i], LowestOfSmallSpeakers, .7f);
        }
        return (seconds, loudness, peak, LoudnessOf(sound));

        float LoudnessOf(Stereo sound) => seconds > 20 ? Loudness.Average(sound) : Loudness.Loudest(sound);
    }

    static void WriteWave(string file, short[] samples, int channels)
    {
        var bytes = samples.Length * sizeof(short);
        using var stream = new BinaryWriter(File.Create(file));
        stream.Write("RIFF"u8);
        stream.Write(36 + bytes);
        stream.Write("WAVEfmt "u8);
        stream.Write(16);
        stream.Write((short)1);
        stream.Write((short)channels);
        stream.Write(SoundFile.Rate);
        stream.Write(SoundFile.Rate * channels * sizeof(short));
        stream.Write((short)(channels * sizeof(short)));
        stream.Write((short)16);
        stream.Write("data"u8);
        stream.Write(bytes);
        foreach (var sample in samples) stream.Write(sample);
    }
}
