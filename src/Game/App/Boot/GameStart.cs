using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Starts the game. Called by the program once its window is ready.</summary>
public static class GameStart
{
    /// <summary>One picture from each file that the first scene needs, so that the program can read them before the scene exists.</summary>
    public static IEnumerable<string> FirstPictures => [MapRegion.Of(0).View, "app/logo", "actor/shadow"];

    public static void Begin() => Open(SceneId.level_set_resolution);

    /// <summary>
    /// For developers: opens a scene at once, without the loading screen and the questions of a normal start. The player has reached the
    /// given level.
    /// </summary>
    public static void BeginIn(SceneId scene, int level = 1)
    {
        SetUpPlayer(level);
        LevelManager.Instance.targetScene = scene;
        GamePlay.mLevelInfo ??= ProgressManager.Instance.GetLevelInfo(ProgressManager.Instance.currentLevelIndex);
        Open(scene);
    }

    /// <summary>
    /// For developers: starts all managers. The player has won all levels before this one and has opened the chests of these levels.
    /// </summary>
    public static void SetUpPlayer(int level)
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        Managers.Start();
        var progress = ProgressManager.Instance;
        foreach (var won in progress.levels.Take(level - 1)) won.stars = 3 - won.index % 7 / 3;
        progress.UpdateCurrentLevel();
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value =
            GoldLevelSchedule.goldLevels.LastOrDefault(gold => gold <= progress.currentLevelIndex);
        GamePlay.mGameStatus.PutAvatarAt(progress.currentLevelIndex);
    }

    static void Open(SceneId scene)
    {
        var scenes = RunningGame.Current.Scenes;
        scenes.Register((int)SceneId.level_set_resolution, static () => new InitLoaded());
        scenes.Register((int)SceneId.level_Init, static () => new LoadScene());
        scenes.Register((int)SceneId.level_Loading, static () => new LoadingScene());
        scenes.Register((int)SceneId.level_Main, static () => new MapScene());
        scenes.Register((int)SceneId.level_GamePlay, static () => new LevelScene());
        scenes.Register((int)SceneId.level_SmallGame, static () => new SmallGameScene());
        scenes.Register((int)SceneId.level_Editor, static () => new LevelEditorScene());
        scenes.Open((int)scene);
    }
}
