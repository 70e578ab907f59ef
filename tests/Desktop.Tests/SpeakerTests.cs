using System.Diagnostics;
using Cubegrove.Engine.Sounds;
namespace Cubegrove.Desktop.Tests;

public class SpeakerTests
{
    /// <summary>Works with and without a sound card.</summary>
    [Fact]
    public void A_sound_that_cannot_be_played_is_logged_and_the_game_continues()
    {
        using var game = TestGame.Start();
        using var speaker = new Speaker(game.Running);
        var source = new SoundSource { Muted = true };
        source.PlayOnce(new("lost", "no/such/file", 1, []));
        foreach (var clip in game.Running.Assets.Sounds[..20]) source.PlayOnce(clip);

        var clock = Stopwatch.StartNew();
        while (!game.Lines.Any(line => line.Contains("'lost'")) && clock.Elapsed.TotalSeconds < 60)
        {
            speaker.Update();
            game.Step();
            Thread.Sleep(5);
        }

        Assert.Single(game.Lines, line => line.Contains("'lost'"));
    }

    /// <summary>Otherwise the sound library would play them softer than the others.</summary>
    [Fact]
    public void Sounds_with_one_channel_are_played_on_two()
    {
        var file = Path.GetTempFileName();
        SoundFile.Write(file, [.. Enumerable.Range(0, 5000).Select(i => (short)(i % 100 * 90))], channels: 1, loops: false);

        var heard = Speaker.ReadStereo(file);
        File.Delete(file);

        Assert.Equal(10_000, heard.Length);
        Assert.All(heard.Chunk(2), static pair => Assert.Equal(pair[0], pair[1]));
    }
}
