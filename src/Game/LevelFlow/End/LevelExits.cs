using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Ways to leave a level that has ended.</summary>
static class LevelExits
{
    /// <summary>Leaves a level. If the player takes part in the lava event, the window of this event is shown first.</summary>
    public static void After(Action exit)
    {
        if (LavaActivityManager.Instance.IsStarted) PanelHelper.ShowPanel<LavaActivityWindow>(window => window.SetOnClosed(exit), exit);
        else exit();
    }

    /// <summary>
    /// Returns to the map. The window that calls this should stay visible and blocked until the transition has covered it.
    /// </summary>
    public static void ToMap() => LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);

    /// <summary>Starts the chosen level on the current board, without changing the scene.</summary>
    public static void StartInPlace()
    {
        GamePlay.Instance!.ClearBoard();
        GamePlay.Instance.StartLevel(restart: true);
    }
}
