using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Starts the chosen level as soon as its scene has been loaded, and plays the music of the level.</summary>
public sealed class GamePlayLoaded : Behaviour
{
    /// <summary>Zero-based index of the level from which the music is chosen at random.</summary>
    const int FirstLevelWithRandomMusic = 10;

    RunningTask? music;

    public static GamePlayLoaded? Instance => RunningGame.Find<GamePlayLoaded>();

    protected override void OnStarted()
    {
        PanelHelper.ShowPanel<PropCollectWindow>();
        GamePlay.OpenOverlayLayers();
        PanelHelper.ShowPanel<AchievementTipWindow>();
        GamePlay.Instance!.StartLevel(restart: false);
    }

    public void PlayLevelMusic()
    {
        music?.Stop();
        music = After(3.3f, static () =>
        {
            // the player may have quit by now, or be on the way to the map
            var isPlaying = !GamePlay.mGameStatus.endWindowShown && LevelManager.Instance.targetScene == SceneId.level_GamePlay;
            if (isPlaying) AudioManager.Instance.PlayMusic(PickTrack(), loop: true);
        });
    }

    static string PickTrack()
    {
        var number = 1 + Dice.Looks.Below(3);
        var track = GamePlay.mLevelInfo switch
        {
            { kind: LevelKind.time_limited_level } => "music_gaming_time_limit",
            _ when Festivals.Instance.HasOwnMusic => "music_gaming_new_year_2023",
            { index: >= FirstLevelWithRandomMusic } => $"music_gaming_{number}",
            _ => "music_gaming_1",
        };
        Log.InEditor($"music: {track}");
        return track;
    }
}
