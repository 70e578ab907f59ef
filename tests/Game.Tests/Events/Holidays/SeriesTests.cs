namespace Cubegrove.Game.Tests.Events;

public sealed class SeriesTests : FlowTests
{
    static SeriesPushLvManager Christmas => SeriesPushLvManager.Instance;

    public SeriesTests() => EventGate.Open();

    void VisitMap(string time, SeriesManager? series = null)
    {
        game.SetClock(time);
        (series ?? Christmas).Renew();
    }

    void Win(int levels)
    {
        for (; levels > 0; levels--)
        {
            StartLevel(Progress.currentLevelIndex);
            Open<VictoryWindow>().Active = false;
        }
    }

    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 5)]
    public void Losing_a_level_resets_the_streak_unless_it_is_complete(int wins, int left)
    {
        VisitMap("2022-12-16 12:00");
        Win(wins);
        StartLevel(0);                                       // a level that was won before
        Open<VictoryWindow>().Active = false;
        Assert.Equal(wins, Christmas.Progress);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal((left, left == 5), (Christmas.Progress, Christmas.CanClaimPrize));
    }

    [Fact]
    public void Closing_the_game_during_a_level_counts_as_a_loss()
    {
        VisitMap("2022-12-16 12:00");
        Win(4);
        game.Running.Store.Set("zvq_KeyPlayerIsInGame", true);
        PlayerDataManager.Instance.Load();
        Assert.Equal((true, 0), (Christmas.IsValid, Christmas.Progress));
    }

    [Fact]
    public void The_prize_of_yesterday_can_be_claimed_before_the_new_day_begins()
    {
        VisitMap("2022-12-16 00:00");
        Assert.False(Christmas.IsValid);                     // the event begins one second later
        VisitMap("2022-12-16 23:50");
        Win(5);
        VisitMap("2022-12-17 09:00");
        Assert.Equal((5, new DateTime(2022, 12, 16, 23, 59, 59)), (Christmas.Progress, Christmas.EndTime));

        Assert.Equal(30, Christmas.ClaimPrize().infiniteMinutesAdded);
        VisitMap("2022-12-17 09:01");
        Assert.Equal((true, 0, new DateTime(2022, 12, 17, 23, 59, 59)), (Christmas.IsValid, Christmas.Progress, Christmas.EndTime));
    }

    [Fact]
    public void Each_day_has_one_prize()
    {
        VisitMap("2022-12-16 12:00");
        Win(5);
        Christmas.ClaimPrize();
        Win(2);
        VisitMap("2022-12-16 20:00");
        Assert.Equal((true, false, 7), (Christmas.IsPrizeClaimed, Christmas.CanClaimPrize, Christmas.Progress));
        Assert.Equal(0, Christmas.ClaimPrize().infiniteMinutesAdded);
    }

    [Fact]
    public void Each_of_the_three_series_runs_only_on_its_dates()
    {
        (SeriesManager Series, string First, string Last)[] all =
        [
            (ThanksgivingSeriesManager.Instance, "2020-11-16", "2020-11-29"),
            (Christmas, "2022-12-16", "2022-12-25"),
            (SeriesPushLvNewYear2023Manager.Instance, "2022-12-26", "2023-01-03"),
        ];
        foreach (var (series, first, last) in all)
        {
            var (start, end) = (DateTime.Parse(first), DateTime.Parse(last));
            foreach (var (day, runs) in new[] { (start.AddDays(-1), false), (start, true), (end, true), (end.AddDays(1), false) })
            {
                VisitMap($"{day:yyyy-MM-dd} 12:00", series);
                Assert.Equal(runs, series.IsValid);
            }
        }
    }

    [Fact]
    public void The_window_stays_open_until_a_waiting_prize_is_claimed()
    {
        VisitMap("2020-11-16 12:00", ThanksgivingSeriesManager.Instance);
        Win(5);
        var gold = inventory.gold.Value;
        var window = Open<ThanksgivingSeriesWindow>();
        Wait(.5f);
        Assert.Single(window.Visible<TextButton>());
        window.OnEscape();
        Wait(.5f);
        Assert.True(window.Active);

        Tap(window, "Claim");
        Wait(1);
        Assert.Equal((false, gold + 100), (window.Active, inventory.gold.Value));
        Assert.Equal(
            ["100", "30m"],
            PanelHelper.GetPanel<MultiItemGetWindow>()!.Visible<Text>()
                .Select(static text => text.Value.TrimStart('×'))
                .Intersect(["100", "30m"]));
    }
}
