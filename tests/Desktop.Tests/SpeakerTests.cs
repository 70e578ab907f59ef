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
}
