using Cubegrove.Game.Board;
using Cubegrove.Game.Map.Land;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Map;

sealed class MapSamples : Samples
{
    public MapSamples()
    {
        Window<MainGroupWindow>(static _ => { });
        Window<TopBarWidgetWindow>(static _ => { });
        Scene("Map", level => Show(new LevelMap(), level));
        Scene("MapRegion", number => RunningGame.Current.Screen.Add(new RegionSheet(number)));
        Scene("Home", level => Show(new MapScene(), level));
        Scene("HomeAfterWin", level => Show(new MapScene(), level, justWon: true));
    }

    /// <summary>As for a player who has come that far.</summary>
    static void Show(Node scene, int level, bool justWon = false)
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        var progress = ProgressManager.Instance;
        progress.Init();
        GoldLevelSchedule.Instance.Init();
        foreach (var one in progress.levels.Where(one => one.difficulty == LevelDifficulty.normal && !one.isGoldLevel)) one.difficulty = (one.index % 9) switch { 4 => LevelDifficulty.hard, 8 => LevelDifficulty.veryHard, _ => LevelDifficulty.normal };
        foreach (var won in progress.levels.Take(level - 1)) won.stars = 3 - won.index % 7 / 3;
        progress.UpdateCurrentLevel();
        var inventory = PlayerDataManager.Instance.inventory;
        inventory.hasGetProgressPrize.Value = GoldLevelSchedule.goldLevels.LastOrDefault(gold => gold < progress.currentLevelIndex);
        inventory.SetGold(12_840);
        var status = GamePlay.mGameStatus;
        status.mapTargetLevel = progress.currentLevelIndex;
        status.mapShownLevel = status.mapTargetLevel - (justWon ? 1 : 0);
        RunningGame.Current.Screen.Add(scene);
    }
}
