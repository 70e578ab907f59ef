using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Ways to leave a level that has ended.</summary>
static class LevelExits
{
    /// <summary>Calls <paramref name="exit"/>. Players who take part in the lava event first see the window of that event.</summary>
    public static void ShowLavaFirst(Action exit)
    {
        if (LavaActivityManager.Instance.IsStarted) PanelHelper.ShowPanel<LavaActivityWindow>(window => window.SetOnClosed(exit), exit);
        else exit();
    }

    /// <summary>
    /// Returns to the map. The calling window should stay open and ignore taps until the transition covers it.
    /// </summary>
    public static void ToMap() => LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);

    /// <summary>Starts the chosen level on the current board, without changing the scene.</summary>
    public static void StartInPlace()
    {
        GamePlay.Instance!.ClearBoard();
        GamePlay.Instance.StartLevel(restart: true);
    }
}
