namespace Cubegrove.Game.Tests.Map;

/// <summary>A game whose player has won all levels before one, counted from 0.</summary>
sealed class MapGame : IDisposable
{
    public readonly TestGame Game;

    /// <param name="opener">The manager whose windows may open by themselves when the player comes to the map: others would disturb a test.</param>
    public MapGame(int level = 0, string now = "2023-09-10 12:00", string opener = "")
    {
        Game = TestGame.Start(now: now);
        Managers.LetOnly<IOpensOnMap>(opener);
        OnlineParamDebugManager.Instance.LoadDefaults();
        Reach(level);
        GoldLevelSchedule.Instance.Init();
        UserNameManager.Instance.SetHasInputName(true);      // else some pages ask for one
    }

    public void Dispose() => Game.Dispose();

    public Screen Screen => Game.Screen;

    /// <summary>At once, also on the map. No chest on the way was left behind.</summary>
    public void Reach(int level)
    {
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value = GoldLevelSchedule.goldLevels.LastOrDefault(gold => gold <= level);
        foreach (var one in ProgressManager.Instance.levels) one.stars = one.index < level ? 3 : 0;
        ProgressManager.Instance.UpdateCurrentLevel();
        GamePlay.mGameStatus.mapShownLevel = GamePlay.mGameStatus.mapTargetLevel = level;
    }

    /// <summary>What events hear of it, and no more.</summary>
    public static void Win(int levels)
    {
        for (; levels > 0; levels--) Managers.Tell<IWinsWithLevel>(static manager => manager.OnLevelWon(stars: 3));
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

    /// <summary>Comes to the map anew, and closes what opens there by itself until the player has the home screen back. Tells the names of those windows.</summary>
    public List<string> Visit()
    {
        Screen.Clear();
        Game.Step();
        Screen.Add(new MapScene());
        Game.Step(5);
        var (always, opened) = (Game.Windows.ToArray(), new List<string>());
        for (var steps = 0; MainGroupWindow.Instance!.IsShut; steps++)
        {
            if (steps > 60 * 60) throw new TimeoutException($"The home screen stays shut after {string.Join(", ", opened)}.");
            Game.Step();
            if (Screen.All<WindowBase>().LastOrDefault(window => window.Shown && !always.Contains(window.Name)) is not { } window) continue;
            opened.Add(window.Name);
            window.Active = false;
        }
        return opened;
    }

    public static bool IsOpen<T>() where T : WindowBase => PanelHelper.GetPanel<T>() is { Active: true };
}
