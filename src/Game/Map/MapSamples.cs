using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Samples of the map and its windows. The scene level_Main shows the map together with the home screen.</summary>
sealed class MapSamples : Samples
{
    public MapSamples()
    {
        Window<MainGroupWindow>();
        Window<TopBarWidgetWindow>();
        Window<MainWindow>(before: static () => GameStart.SetUpPlayer(60));
        Window<ChapterWindow>(before: static () => GameStart.SetUpPlayer(130));
        Scene("Map", level =>
        {
            GameStart.SetUpPlayer(level);
            MakeSomeLevelsHard();
            RunningGame.Current.Screen.Add(new LevelMap());
        });
        Scene("MapAfterWin", level =>
        {
            GameStart.SetUpPlayer(level);
            GamePlay.mGameStatus.mapShownLevel--;
            RunningGame.Current.Screen.Add(new MapScene());
        });
        Scene("MapRegion", number => RunningGame.Current.Screen.Add(new RegionSheet(MapRegion.All, number)));
    }

    /// <summary>Makes some levels hard, so that the sample shows all images of levels.</summary>
    static void MakeSomeLevelsHard()
    {
        foreach (var level in ProgressManager.Instance.levels)
        {
            if (level.isGoldLevel) continue;
            if (level.index % 9 == 4) level.difficulty = LevelDifficulty.hard;
            if (level.index % 9 == 8) level.difficulty = LevelDifficulty.veryHard;
        }
    }
}
