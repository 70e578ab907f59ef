namespace Cubegrove.Game.Tests.Player;

/// <summary>What the makers want to know of new players: each thing is told once.</summary>
public sealed class StatisticsTests : IDisposable
{
    readonly TestGame game = TestGame.Start(now: "2023-09-10 12:00");

    public StatisticsTests()
    {
        AnalyticsSdkBridge.MarkReady();
        ServiceSdkManager.Instance.Init();
        game.Step();
    }

    public void Dispose() => game.Dispose();

    string[] Told(string what) => [.. game.Device.Calls.Where(call => call.Contains(what))];

    [Fact]
    public void The_first_win_of_each_of_twelve_levels_counts()
    {
        var levels = StepStatisticsManager.Instance;
        foreach (var index in (int[])[14, 2, 15, .. Enumerable.Range(4, 10), 9]) levels.RecordLevelPass(index, score: index == 9 ? 70 : 100, movesLeft: 2, seconds: 30);
        Assert.Equal((-1, 1070), (levels.TotalScoreIfAllPassed(), levels.SumScores()));
        Assert.Empty(Told("4to15"));

        foreach (var score in (int[])[100, 500]) levels.RecordLevelPass(3, score, 2, 30);

        Assert.Equal(["""UserSet {"remain_steps_4to15":24}""", """UserSet {"scores_4to15":1170}""", """UserSet {"use_time_4to15":360}"""], Told("4to15"));
        Assert.StartsWith("4-15关步数情况：4 1 100 2 30；5 1 100 2 30；", levels.BuildReport());
    }

    [Fact]
    public void The_first_time_of_each_measured_level_counts()
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        var times = PassTimeManager.Instance;
        times.Load();
        times.RecordPassTime(49, 0);
        times.RecordPassTime(49, 80);
        times.RecordPassTime(49, 20);
        times.RecordPassTime(50, 80);                        // measured up to level 50
        times.Load();
        times.RecordPassTime(0, 5);

        Assert.Equal(["""UserSet {"group_time":80}""", """UserSet {"group_time":85}"""], Told("group_time"));
    }

    [Fact]
    public void Impossible_times_in_a_damaged_file_do_not_stop_the_start()
    {
        for (var index = 0; index < 2; index++) game.Running.Store.Set($"PassTimeManager_{index}", int.MaxValue);
        OnlineParamDebugManager.Instance.LoadDefaults();
        PassTimeManager.Instance.Load();
        PassTimeManager.Instance.RecordPassTime(2, 5);

        Assert.Equal(["""UserSet {"group_time":4294967299}"""], Told("group_time"));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(49, 41)]
    [InlineData(50, 51)]
    [InlineData(1000, 51)]
    public void The_second_day_tells_how_far_the_player_is(int levelsWon, int group)
    {
        game.Running.Store.Set("zvq_KeyFirstRunTime_AppOpenCountManager", Clock.Now.AddHours(-13));
        ProgressManager.Instance.UpdateLevelStars(levelsWon - 1, 1);

        ProgressManager.Instance.Init();
        ProgressManager.Instance.Init();

        Assert.Equal([$"LogEvent e_1_secondday_pass_lv{group}_act"], Told("LogEvent e_1_secondday"));
    }
}
