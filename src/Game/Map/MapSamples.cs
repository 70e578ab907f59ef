using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The map with the home screen over it is the scene level_Main.</summary>
sealed class MapSamples : Samples
{
    public MapSamples()
    {
        Window<MainGroupWindow>();
        Window<TopBarWidgetWindow>();
        Window<MainWindow>(before: static () => GameStart.Reach(60));
        Window<ChapterWindow>(before: static () => GameStart.Reach(130));
        Scene("Map", level =>
        {
            GameStart.Reach(level);
            ShowAllLooks();
            RunningGame.Current.Screen.Add(new LevelMap());
        });
        Scene("MapAfterWin", level =>
        {
            GameStart.Reach(level);
            GamePlay.mGameStatus.mapShownLevel--;
            RunningGame.Current.Screen.Add(new MapScene());
        });
        Scene("MapRegion", number => RunningGame.Current.Screen.Add(new RegionSheet(MapRegion.All, number)));
    }

    /// <summary>Hard levels, too, although none is designed there yet.</summary>
    static void ShowAllLooks()
    {
        foreach (var level in ProgressManager.Instance.levels)
            if (!level.isGoldLevel) level.difficulty = (level.index % 9) switch { 4 => LevelDifficulty.hard, 8 => LevelDifficulty.veryHard, _ => level.difficulty };
    }
}
