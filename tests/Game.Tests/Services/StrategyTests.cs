namespace Cubegrove.Game.Tests.Services;

/// <summary>Strategies by which the game adapts to a player, with the rules that are packaged with the game.</summary>
public sealed class StrategyTests : IDisposable
{
    TestGame game = TestGame.Start();

    public StrategyTests() => Start();

    public void Dispose() => game.Dispose();

    static FeatureAndStrategyManager Strategies => FeatureAndStrategyManager.Instance;

    void Start()
    {
        ServiceSdkManager.Instance.Init();
        game.Step(2);
        AnalyticsSdkBridge.MarkReady();
        GameConfigTypeManager.Instance.InitFromHost();
        AppOpenCountManager.Instance.RecordAppOpen();
        Strategies.Load();
        game.Device.Calls.Clear();
    }

    /// <summary>Restarts the game at this time with the saved data.</summary>
    void Return(string now)
    {
        var store = game.Running.Store;
        game.Dispose();
        game = TestGame.Start(now: now, store: store);
        Start();
    }

    static void VisitMap() => Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());

    string? Category => game.Device.Calls.LastOrDefault(static call => call.Contains("user_category"));

    [Fact]
    public void A_new_player_has_one_category_and_no_strategy()
    {
        VisitMap();
        VisitMap();

        Assert.Equal("""UserSet {"user_category":"2,"}""", Category);
        Assert.Single(game.Device.Calls, static call => call.StartsWith("SetAdjustEvent"));
        Assert.All(Enum.GetValues<StrategyId>(), static strategy => Assert.False(Strategies.HasActiveStrategy(strategy)));
    }

    [Fact]
    public void A_player_who_plays_long_gets_the_thief_strategy_except_in_the_USA()
    {
        Strategies.mUserInfo.TodayPlayTime.Value = 45;
        VisitMap();
        Assert.False(Strategies.HasActiveStrategy(StrategyId.thief));

        game.Running.Provide(new FeatureAndStrategyManager());
        game.Device.Answers["getCountry"] = "DE";
        VisitMap();
        Assert.True(Strategies.HasActiveStrategy(StrategyId.thief));
    }

    [Fact]
    public void A_pause_of_more_than_a_day_resets_the_consecutive_days()
    {
        (int, int) Days() => (Strategies.mUserInfo.SeriesOpenNum, Strategies.mUserInfo.TotalOpenNum);
        Return("2023-09-11 11:59");
        Assert.Equal((2, 2), Days());
        Return("2023-09-11 18:00");
        Assert.Equal((2, 2), Days());
        Return("2023-09-12 12:01");
        Assert.Equal((1, 3), Days());
    }

    [Fact]
    public void After_an_easier_level_two_normal_ones_have_to_be_lost_before_the_next()
    {
        game.Device.Answers["GetAbTestConfigType"] = 2;
        GameConfigTypeManager.Instance.InitFromHost();
        ProgressManager.Instance.UpdateLevelStars(649, 3);
        GamePlay.mLevelInfo = ProgressManager.Instance.GetLevelInfo(650);
        VisitMap();
        Strategies.mUserInfo.SeriesFailNum.Value = 6;

        int StartAndLose()
        {
            Strategies.RefreshUserCategories();
            var difficulty = Strategies.GetDifficultyId();
            Strategies.ApplyReduceInterval();
            PlayerDataManager.Instance.LoseLevel();
            return (int)difficulty;
        }
        // 701 and 702 are the first two degrees of easier levels
        Assert.Equal([701, 0, 0, 702], Enumerable.Range(0, 4).Select(_ => StartAndLose()));
    }

    [Fact]
    public void The_harder_level_category_stays_until_another_one_applies()
    {
        int Difficulty(int wins, int losses)
        {
            (Strategies.mUserInfo.SeriesWinNum.Value, Strategies.mUserInfo.SeriesFailNum.Value) = (wins, losses);
            Strategies.RefreshUserCategories();
            return (int)Strategies.GetDifficultyId();
        }
        ProgressManager.Instance.UpdateLevelStars(649, 3);
        VisitMap();

        // 801 makes levels harder, 701 easier
        Assert.Equal([0, 801, 801, 701, 0], [Difficulty(0, 0), Difficulty(3, 0), Difficulty(0, 1), Difficulty(0, 6), Difficulty(0, 1)]);
    }
}
