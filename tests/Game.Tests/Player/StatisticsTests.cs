namespace Cubegrove.Game.Tests.Player;

/// <summary>Reports about the progress of new players, each sent once.</summary>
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

    string[] DeviceCalls(string what) => [.. game.Device.Calls.Where(call => call.Contains(what))];

    [Fact]
    public void The_first_wins_of_levels_4_to_15_are_reported_together()
    {
        var levels = StepStatisticsManager.Instance;
        foreach (var index in (int[])[14, 2, 15, .. Enumerable.Range(4, 10), 9])
            levels.RecordLevelPass(index, score: index == 9 ? 70 : 100, movesLeft: 2, seconds: 30);
        Assert.Equal((-1, 1070), (levels.TotalScoreIfAllPassed(), levels.SumScores()));
        Assert.Empty(DeviceCalls("4to15"));

        foreach (var score in (int[])[100, 500]) levels.RecordLevelPass(3, score, 2, 30);

        Assert.Equal(
            ["""UserSet {"remain_steps_4to15":24}""", """UserSet {"scores_4to15":1170}""", """UserSet {"use_time_4to15":360}"""],
            DeviceCalls("4to15"));
        Assert.StartsWith("4-15关步数情况：4 1 100 2 30；5 1 100 2 30；", levels.BuildReport());
    }

    [Fact]
    public void The_first_time_of_each_measured_level_is_added_to_the_total()
    {
        OnlineParamDebugManager.Instance.LoadDefaults();
        var times = PassTimeManager.Instance;
        times.Load();
        times.RecordPassTime(49, 0);
        times.RecordPassTime(49, 80);
        times.RecordPassTime(49, 20);
        times.RecordPassTime(50, 80);                        // only levels up to 50 are measured
        times.Load();
        times.RecordPassTime(0, 5);

        Assert.Equal(["""UserSet {"group_time":80}""", """UserSet {"group_time":85}"""], DeviceCalls("group_time"));
    }

    [Fact]
    public void Impossible_saved_times_do_not_stop_the_start()
    {
        for (var index = 0; index < 2; index++) game.Running.Store.Set($"PassTimeManager_{index}", int.MaxValue);
        OnlineParamDebugManager.Instance.LoadDefaults();
        PassTimeManager.Instance.Load();
        PassTimeManager.Instance.RecordPassTime(2, 5);

        Assert.Equal(["""UserSet {"group_time":4294967299}"""], DeviceCalls("group_time"));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(49, 41)]
    [InlineData(50, 51)]
    [InlineData(1000, 51)]
    public void The_progress_on_the_second_day_is_reported_once(int levelsWon, int group)
    {
        game.Running.Store.Set("zvq_KeyFirstRunTime_AppOpenCountManager", Clock.Now.AddHours(-13));
        ProgressManager.Instance.UpdateLevelStars(levelsWon - 1, 1);

        ProgressManager.Instance.Init();
        ProgressManager.Instance.Init();

        Assert.Equal([$"LogEvent e_1_secondday_pass_lv{group}_act"], DeviceCalls("LogEvent e_1_secondday"));
    }
}
