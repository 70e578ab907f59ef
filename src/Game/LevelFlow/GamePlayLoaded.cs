using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Begins the chosen level when its scene has opened, and plays the music to it.</summary>
public sealed class GamePlayLoaded : Behaviour
{
    /// <summary>From this level index on the music changes from level to level.</summary>
    const int FirstLevelWithChoice = 10;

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
        music = After(3.3f, static () => AudioManager.Instance.PlayMusic(PickTrack(), loop: true));
    }

    static string PickTrack()
    {
        var choice = Dice.Looks.Below(3);
        var track = GamePlay.mLevelInfo switch
        {
            { kind: LevelKind.time_limited_level } => "music_gaming_time_limit",
            _ when Festivals.Instance.HasOwnMusic => "music_gaming_new_year_2023",
            { index: >= FirstLevelWithChoice } => $"music_gaming_{choice + 1}",
            _ => "music_gaming_1",
        };
        Log.InEditor($"music: {track}");
        return track;
    }
}
