using Concentus;
using Concentus.Enums;
namespace Cubegrove.Engine.Sounds;

/// <summary>
/// Reads and writes baked sounds: a short header, then Opus packets, which take a fifteenth of the raw size without an
/// audible difference. Samples are interleaved, 48,000 a second.
/// </summary>
public static class SoundFile
{
    public const int Rate = 48000;
    const int Frame = Rate / 50;                             // samples in a packet
    /// <summary>For loops: number of samples from the end that are also encoded before the beginning.</summary>
    const int Lead = 3 * Frame;
    /// <summary>For loops: number of samples over which the end fades into the beginning.</summary>
    const int Blend = Rate / 200;

    /// <summary>
    /// Writes a sound. A loop is encoded with some of its end before it and some of its beginning after it, so that it
    /// repeats without a click.
    /// </summary>
    public static void Write(string file, ReadOnlySpan<short> samples, int channels, bool loops)
    {
        var encoder = OpusCodecFactory.CreateEncoder(Rate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        (encoder.Bitrate, encoder.UseVBR, encoder.Complexity) = (channels * 60_000, true, 10);

        var count = samples.Length / channels;
        var lead = loops ? Lead : 0;
        var skip = lead + encoder.Lookahead;
        using var stream = new BinaryWriter(File.Create(file));
        stream.Write((byte)channels);
        stream.Write(loops);
        stream.Write(count);
        stream.Write(skip);

        var frame = new short[Frame * channels];
        var packet = new byte[4000];
        for (var at = -lead; at < count + skip - lead + Blend; at += Frame)
        {
            for (var i = 0; i < frame.Length; i++)
            {
                var place = at * channels + i;
                if (loops) place = (place + samples.Length) % samples.Length;
                frame[i] = place < samples.Length ? samples[place] : (short)0;
            }
            var length = encoder.Encode(frame, Frame, packet, packet.Length);
            stream.Write((short)length);
            stream.Write(packet, 0, length);
        }
    }

    public static float ReadSeconds(string file)
    {
        using var stream = new BinaryReader(File.OpenRead(file));
        stream.ReadInt16();                                  // channels, and whether it loops
        return stream.ReadInt32() / (float)Rate;
    }

    /// <summary>
    /// Decodes a sound. Takes about four milliseconds per second of sound, so it must not run on the thread that draws.
    /// </summary>
    public static short[] Read(string file, out int channels)
    {
        using var stream = new BinaryReader(new MemoryStream(File.ReadAllBytes(file)));
        channels = stream.ReadByte();
        var loops = stream.ReadBoolean();
        int count = stream.ReadInt32() * channels, skip = stream.ReadInt32() * channels, frame = Frame * channels;

        var decoder = OpusCodecFactory.CreateDecoder(Rate, channels);
        var all = new short[skip + count + Blend * channels + frame];
        for (var at = 0; stream.BaseStream.Position < stream.BaseStream.Length; at += frame)
            decoder.Decode(stream.ReadBytes(stream.ReadInt16()), all.AsSpan(at, frame), Frame);

        var samples = all[skip..(skip + count)];
        if (loops)
            for (var i = 0; i < Blend * channels; i++)
                samples[i] = (short)float.Lerp(all[skip + count + i], samples[i], i / (float)(Blend * channels));
        return samples;
    }
}
