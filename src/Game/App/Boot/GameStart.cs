using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.App.Boot;

/// <summary>Where the program hands over to the game.</summary>
public static class GameStart
{
    /// <summary>Registers all scenes and opens the first one.</summary>
    public static void Begin()
    {
        var scenes = RunningGame.Current.Scenes;
        scenes.Register((int)SceneId.level_set_resolution, () => new InitLoaded());
        scenes.Register((int)SceneId.level_Init, () => new LoadScene());
        scenes.Register((int)SceneId.level_Loading, () => new LoadingScene());
        scenes.Register((int)SceneId.level_Main, () => new PlaceToGo());
        scenes.Register((int)SceneId.level_GamePlay, () => new LevelScene());
        scenes.Open((int)SceneId.level_set_resolution);
    }
}
