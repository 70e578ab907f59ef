using Cubegrove.Engine.Sounds;
namespace Cubegrove.Engine.Tests;

public sealed class SoundTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly SoundSource source = new();
    readonly SoundClip pop = new("pop", "", Seconds: .5f, [0, 2, 4]), tune = new("tune", "", Seconds: 60, []);

    public void Dispose() => game.Dispose();

    string PlayingSounds() => string.Join(' ', source.PlayingSounds.ToArray().Select(sound => sound.Clip.Name));

    [Fact]
    public void Sounds_overlap_and_end_by_themselves()
    {
        source.PlayOnce(pop);
        game.Step(20);
        source.PlayOnce(pop);
        Assert.Equal("pop pop", PlayingSounds());

        game.Step(15);
        Assert.Equal("pop", PlayingSounds());

        game.Step(20);
        Assert.Equal("", PlayingSounds());
    }

    [Fact]
    public void Stop_ends_all_sounds_of_its_own_source_only()
    {
        var other = new SoundSource();
        other.PlayOnce(pop);
        source.PlayOnce(pop);
        source.PlayOnce(tune);
        var lastNumber = source.PlayingSounds[^1].Number;

        source.Stop();
        source.PlayOnce(pop);

        Assert.Equal("pop", PlayingSounds());
        Assert.InRange(source.StoppedBefore, lastNumber + 1, source.PlayingSounds[0].Number);
        Assert.Equal((1, 0), (other.PlayingSounds.Length, other.StoppedBefore));
    }

    [Fact]
    public void A_muted_loop_continues()
    {
        (source.Clip, source.Loops) = (tune, true);
        source.Play();
        var began = source.PlayingSounds[0];

        source.Muted = true;
        game.Step(60 * 70);
        source.Muted = false;

        Assert.Equal(began, Assert.Single(source.PlayingSounds.ToArray()));
    }

    [Fact]
    public void A_quickly_repeated_sound_runs_through_its_pitches_and_starts_again_after_a_pause()
    {
        var semitones = new List<double>();
        foreach (var pauseInSteps in (int[])[0, 30, 30, 30, 0, 90])
        {
            game.Step(pauseInSteps);
            source.PlayOnce(pop);
            semitones.Add(Math.Round(12 * Math.Log2(source.PlayingSounds[^1].Pitch)));
        }
        Assert.Equal([0, 2, 4, 0, 0, 0], semitones);
    }

    /// <summary>The loop contains whole waves of a tone, so that the smallest click at its ends can be measured.</summary>
    [Theory]
    [InlineData(1, 441)]
    [InlineData(2, 440)]
    public void A_compressed_loop_repeats_without_a_click(int channels, int waves)
    {
        const int length = SoundFile.Rate + 77;
        var tone = new short[length * channels];
        for (var i = 0; i < tone.Length; i++) tone[i] = (short)(9000 * Math.Sin(2 * Math.PI * waves * (i / channels) / length));
        var file = Path.GetTempFileName();
        SoundFile.Write(file, tone, channels, loops: true);

        var heard = SoundFile.Read(file, out var readChannels);
        var seconds = SoundFile.ReadSeconds(file);
        File.Delete(file);

        Assert.Equal((channels, tone.Length, length / (float)SoundFile.Rate), (readChannels, heard.Length, seconds));
        Assert.InRange(Curvature(0), 0, 1.5 * Enumerable.Range(length / 2, 1000).Max(Curvature));

        int At(int i) => heard[(i + length) % length * channels];
        int Curvature(int i) => Math.Abs(At(i - 1) - 2 * At(i) + At(i + 1));
    }
}
