using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
namespace Cubegrove.Game.LevelFlow;

/// <summary>The ways on from the end of a level.</summary>
static class LevelExits
{
    /// <summary>Goes on from a level. A player who runs over the lava is shown first how that stands.</summary>
    public static void After(Action exit)
    {
        if (LavaActivityManager.Instance.IsStarted) PanelHelper.ShowPanel<LavaActivityWindow>(window => window.SetOnClosed(exit), exit);
        else exit();
    }

    /// <summary>Whoever leads there stays, and takes no more taps, until the clouds have covered him.</summary>
    public static void ToMap() => LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);

    /// <summary>The chosen level begins on the board that is there.</summary>
    public static void StartInPlace()
    {
        GamePlay.Instance!.ClearBoard();
        GamePlay.Instance.StartLevel(restart: true);
    }
}
