namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>Base class for tests of the windows before, during and after a level. The device has videos.</summary>
public abstract class FlowTests : IDisposable
{
    protected readonly TestGame game = TestGame.Start();
    protected readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    protected FlowTests()
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        game.Device.Services.RemoteValues["ad_relive_steps"] = "4";
        AdMediationWrapper.Instance.Init();
        game.Step();
        NativeSdkBridge.LoadAds();
        AnalyticsSdkBridge.MarkReady();
        ServiceSdkManager.Instance.Init();
        GameConfigTypeManager.Instance.InitFromHost();
        foreach (var scene in Enum.GetValues<SceneId>()) game.Running.Scenes.Register((int)scene, static () => new Node());
        game.Step();
    }

    public void Dispose() => game.Dispose();

    protected static ProgressManager Progress => ProgressManager.Instance;

    /// <summary>Number of rockets, bombs and colour balls on the board.</summary>
    protected int Specials =>
        ((EItemType[])[EItemType.rocket, EItemType.bomb, EItemType.colorBall])
            .Sum(type => game.Board.CountPiecesOfType(type, includeMoving: true));

    /// <summary>
    /// Starts a level, with all levels before it won. The rules of the board don't run, so the level ends only when the test ends it.
    /// </summary>
    /// <param name="index">Zero-based index of the level.</param>
    protected void StartLevel(
        int index,
        string board = "r b g y\ny g b r",
        int moves = 20,
        string goals = "cube orange 99",
        LevelDifficulty difficulty = LevelDifficulty.normal,
        string more = "")
    {
        if (index > 0) Progress.UpdateLevelStars(index - 1, 3);
        game.Level(board, moves, goals, more);
        GamePlay.mLevelInfo = Progress.levels[index];
        Progress.levels[index].difficulty = difficulty;
        game.Status.runState = GameRunState.none;
    }

    /// <summary>Starts a round of the clearance event, in which players who have won all levels repeat the hard ones.</summary>
    protected LevelInfo StartClearanceRound()
    {
        Progress.Init();                                     // loads which levels are hard
        Progress.SetAllStarsThree();
        Rivals.Begin(ClearanceManager.Instance, hoursLeft: 20);
        Rivals.Join(ClearanceManager.Instance, scores: [0, 3], own: 0, static (player, rounds) => player.RoundCompCnt = rounds);
        game.Level("r b g y\ny g b r");
        return GamePlay.mLevelInfo = ClearanceManager.Instance.GetCurrentLevelInfo()!;
    }

    protected T Open<T>() where T : WindowBase, new() => game.Open<T>();

    protected void Tap(WindowBase window, string key) => game.Tap(key, window);

    protected string[] Texts(WindowBase window) => [.. window.Visible<Text>().Select(text => text.Value.Replace('\u00a0', ' '))];

    protected void WatchVideo()
    {
        game.Device.Ads.Sheet.Finish();
        game.Step(3);
    }

    protected void Wait(float seconds) => game.Step((int)MathF.Round(seconds * 60));
}
