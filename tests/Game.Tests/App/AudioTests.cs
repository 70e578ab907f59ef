using Cubegrove.Engine.Sounds;
namespace Cubegrove.Game.Tests.App;

public sealed class AudioTests : IDisposable
{
    const string Map = "music_loading", Level = "music_gaming_1", Click = "sound_button_clicked";

    readonly Store store = new();
    readonly TestGame game;

    public AudioTests() => game = TestGame.Start(store: store);

    public void Dispose() => game.Dispose();

    static AudioManager Audio => AudioManager.Instance;
    static SoundSource Music => Audio.MusicAudio!;
    static SoundSource Sounds => Audio.SoundAudio!;

    static string? Track() => Music.PlayingSounds is [var sound] ? sound.Clip.Name : null;

    [Fact]
    public void Playing_the_same_track_continues_it_and_another_track_replaces_it()
    {
        Audio.PlayMusic(Map, loop: true);
        var began = Music.PlayingSounds[0];
        game.Step(10);
        Audio.PlayMusic(Map, loop: true);
        Assert.Equal(began, Music.PlayingSounds[0]);

        Audio.PlayMusic("no such track", loop: true);
        Assert.Equal(Map, Track());

        Audio.PlayMusic(Level, loop: true);
        Assert.Equal(Level, Track());
    }

    [Fact]
    public void A_track_requested_during_its_fade_keeps_the_current_volume()
    {
        Audio.PlayMusic(Map, loop: true);
        Audio.FadeOutMusic(1);
        game.Step(20);
        var faded = Music.Volume;
        Assert.InRange(faded, .05f, .45f);

        Audio.PlayMusic(Map, loop: true);
        game.Step(120);
        Assert.Equal((Map, faded), (Track(), Music.Volume));

        Audio.PlayMusic(Level, loop: true);
        Assert.Equal(.5f, Music.Volume);
    }

    [Fact]
    public void A_track_requested_after_its_fade_restarts_at_normal_volume()
    {
        Audio.PlayMusic(Map, loop: true);
        Audio.FadeOutMusic(1);
        game.Step(61);
        Assert.Null(Track());

        Audio.PlayMusic(Map, loop: true);

        Assert.Equal((Map, .5f), (Track(), Music.Volume));
    }

    [Fact]
    public void Mute_switches_are_saved_but_volumes_are_not()
    {
        var settings = Audio.GetSettings();
        (settings.musicMuted, settings.soundVolume) = (true, 7);
        Audio.ApplySettings(settings);
        Assert.Equal((true, false, 1f), (Music.Muted, Sounds.Muted, Sounds.Volume));
        Assert.Equal(("True", "False"), (store.Get("zvq_MusicMuteKey", ""), store.Get("zvq_SoundMuteKey", "")));

        using var later = TestGame.Start(store: store);
        Assert.Equal((true, .5f, false, .5f), (Music.Muted, Music.Volume, Sounds.Muted, Sounds.Volume));
    }

    [Theory]
    [InlineData("TRUE", true)]
    [InlineData("1", false)]
    [InlineData("", false)]
    public void A_saved_mute_switch_is_parsed_ignoring_case(string saved, bool muted)
    {
        store.Set("zvq_SoundMuteKey", saved);
        Assert.Equal(muted, Sounds.Muted);
    }

    [Fact]
    public void A_second_temporary_mute_of_the_music_restarts_the_time()
    {
        Audio.PlayMusic(Map, loop: true);
        Audio.MuteMusicFor(1);
        game.Step(50);
        Audio.MuteMusicFor(1);
        game.Step(50);
        Assert.True(Music.Muted);

        game.Step(11);
        Assert.Equal((false, Map), (Music.Muted, Track()));
    }

    /// <summary>Steps between three requests, and how many of them are played.</summary>
    [Theory]
    [InlineData(.1f, 4, 2)]
    [InlineData(.1f, 6, 2)]
    [InlineData(.1f, 7, 3)]
    [InlineData(0, 0, 1)]
    [InlineData(0, 1, 3)]
    public void The_sound_throttle_drops_requests_that_come_too_soon(float interval, int steps, int heard)
    {
        for (var i = 0; i < 3; i++)
        {
            SoundThrottle.Instance.Play("game_win", interval);
            game.Step(steps);
        }
        Assert.Equal(heard, Sounds.PlayingSounds.Length);
    }

    [Fact]
    public void A_missing_sound_is_logged_once()
    {
        Audio.PlaySound("");
        Audio.PlaySound("sound_of_silence");
        Audio.PlaySound("sound_of_silence");

        Assert.Equal(0, Sounds.PlayingSounds.Length);
        Assert.Contains("sound_of_silence", Assert.Single(game.Lines));
    }

    [Fact]
    public void Audio_calls_without_sound_sources_do_nothing()
    {
        (Audio.MusicAudio, Audio.SoundAudio) = (null, null);
        Audio.PlaySound(Click);
        Audio.PlayMusic(Map, loop: true);
        Audio.FadeOutMusic(1);
        Audio.MuteMusicFor(.1f);
        Audio.StopSound();
        Audio.StopMusic();
        Audio.SaveAndApply();
        game.Step(90);
    }

    [Fact]
    public void A_developer_can_replace_a_sound_by_a_file()
    {
        var other = Path.Combine(Directory.CreateTempSubdirectory().FullName, Click + ".long.sound");
        File.Copy(AudioResContainer.Instance.GetClip("game_win")!.File, other);

        AudioResContainer.Instance.LoadClipFile(other);

        Assert.Equal(
            AudioResContainer.Instance.GetClip("game_win")!.Seconds,
            AudioResContainer.Instance.GetClip(Click)!.Seconds,
            precision: 2);
        Directory.Delete(Path.GetDirectoryName(other)!, recursive: true);
    }
}
