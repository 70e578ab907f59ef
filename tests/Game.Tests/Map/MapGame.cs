using Cubegrove.Game.Board;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tests.Map;

/// <summary>A game whose player has won all levels before one, counted from 0.</summary>
sealed class MapGame : IDisposable
{
    public readonly TestGame Game = TestGame.Start();

    public MapGame(int level = 0)
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        Reach(level);
        GoldLevelSchedule.Instance.Init();
    }

    public void Dispose() => Game.Dispose();

    public Screen Screen => Game.Screen;

    /// <summary>At once, also on the map.</summary>
    public void Reach(int level)
    {
        foreach (var one in ProgressManager.Instance.levels) one.stars = one.index < level ? 3 : 0;
        ProgressManager.Instance.UpdateCurrentLevel();
        GamePlay.mGameStatus.mapShownLevel = GamePlay.mGameStatus.mapTargetLevel = level;
    }

    public LevelMap ShowMap()
    {
        var map = new LevelMap();
        Screen.Add(map);
        Game.Step();
        return map;
    }

    /// <summary>With its map, but without what happens by itself on a visit.</summary>
    public MainGroupWindow ShowHome()
    {
        Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>();
        Game.Step(30);
        return MainGroupWindow.Instance!;
    }

    public static bool IsOpen<T>() where T : WindowBase => PanelHelper.GetPanel<T>() is { Active: true };
}
