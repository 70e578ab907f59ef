namespace Cubegrove.Game.Tests.Map;

/// <summary>Game of a player who has won all levels before the given zero-based index.</summary>
sealed class MapGame : IDisposable
{
    public readonly TestGame Game;

    /// <param name="opener">
    /// Name of the only manager whose windows open by themselves on the map. Windows of other managers would disturb the test.
    /// </param>
    public MapGame(int level = 0, string now = "2023-09-10 12:00", string opener = "")
    {
        Game = TestGame.Start(now: now);
        Managers.Restrict<IMapPopUpSource>(opener);
        OnlineParamDebugManager.Instance.LoadDefaults();
        Reach(level);
        GoldLevelSchedule.Instance.Init();
        UserNameManager.Instance.SetHasInputName(true);      // otherwise some pages ask for a name
    }

    public void Dispose() => Game.Dispose();

    public Screen Screen => Game.Screen;

    /// <summary>Sets the player's current level. All chests before it are claimed. Also works while the map is open.</summary>
    public void Reach(int level)
    {
        PlayerDataManager.Instance.inventory.hasGetProgressPrize.Value = GoldLevelSchedule.goldLevels.LastOrDefault(gold => gold <= level);
        foreach (var one in ProgressManager.Instance.levels) one.stars = one.index < level ? 3 : 0;
        ProgressManager.Instance.UpdateCurrentLevel();
        GamePlay.mGameStatus.mapShownLevel = GamePlay.mGameStatus.mapTargetLevel = level;
    }

    /// <summary>Notifies the events that levels were won. The player's progress doesn't change.</summary>
    public static void Win(int levels)
    {
        for (; levels > 0; levels--) Managers.Notify<ILevelWonListener>(static manager => manager.OnLevelWon(stars: 3));
    }

    public LevelMap ShowMap()
    {
        var map = new LevelMap();
        Screen.Add(map);
        Game.Step();
        return map;
    }

    /// <summary>Opens the home screen with its map, without the windows and animations of a normal visit.</summary>
    public MainGroupWindow ShowHome()
    {
        Screen.Add(new LevelMap(), new PanelHelper());
        PanelHelper.ShowPanel<MainGroupWindow>();
        Game.Step(30);
        return MainGroupWindow.Instance!;
    }

    /// <summary>Opens the map as a normal visit, closes all windows that open by themselves, and returns their names.</summary>
    public List<string> Visit()
    {
        Screen.Clear();
        Game.Step();
        Screen.Add(new MapScene());
        Game.Step(5);
        var (always, opened) = (Game.Windows.ToArray(), new List<string>());
        for (var steps = 0; MainGroupWindow.Instance!.IgnoresInput; steps++)
        {
            if (steps > 60 * 60) throw new TimeoutException($"The home screen still ignores input after {string.Join(", ", opened)}.");
            Game.Step();
            if (Screen.All<WindowBase>().LastOrDefault(window => window.Shown && !always.Contains(window.Name)) is not { } window) continue;
            opened.Add(window.Name);
            window.Active = false;
        }
        return opened;
    }

    public static bool IsOpen<T>() where T : WindowBase => PanelHelper.GetPanel<T>() is { Active: true };
}
