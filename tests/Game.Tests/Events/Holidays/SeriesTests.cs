namespace Cubegrove.Game.Tests.Events;

public sealed class SeriesTests : FlowTests
{
    static SeriesPushLvManager Christmas => SeriesPushLvManager.Instance;

    public SeriesTests() => EventGate.Open();

    void VisitMap(string time, SeriesManager? series = null)
    {
        game.Sleep(DateTime.Parse(time) - Clock.Now);
        (series ?? Christmas).Renew();
    }

    void Win(int levels)
    {
        for (; levels > 0; levels--)
        {
            Play(Progress.currentLevelIndex);
            Open<VictoryWindow>().Active = false;
        }
    }

    [Theory]
    [InlineData(4, 0)]
    [InlineData(5, 5)]
    public void A_lost_level_breaks_a_series_until_it_is_complete(int wins, int left)
    {
        VisitMap("2022-12-16 12:00");
        Win(wins);
        Play(0);                                                 // an old one
        Open<VictoryWindow>().Active = false;
        Assert.Equal(wins, Christmas.Progress);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal((left, left == 5), (Christmas.Progress, Christmas.CanClaimPrize));
    }

    [Fact]
    public void Whoever_ends_the_game_in_a_level_has_lost_it()
    {
        VisitMap("2022-12-16 12:00");
        Win(4);
        game.Running.Store.Set("zvq_KeyPlayerIsInGame", true);
        PlayerDataManager.Instance.Load();
        Assert.Equal((true, 0), (Christmas.IsValid, Christmas.Progress));
    }

    [Fact]
    public void A_present_of_yesterday_waits_and_then_today_begins()
    {
        VisitMap("2022-12-16 00:00");
        Assert.False(Christmas.IsValid);                         // the first second is not in it
        VisitMap("2022-12-16 23:50");
        Win(5);
        VisitMap("2022-12-17 09:00");
        Assert.Equal((5, new DateTime(2022, 12, 16, 23, 59, 59)), (Christmas.Progress, Christmas.EndTime));

        Assert.Equal(30, Christmas.ClaimPrize().infiniteMinutesAdded);
        VisitMap("2022-12-17 09:01");
        Assert.Equal((true, 0, new DateTime(2022, 12, 17, 23, 59, 59)), (Christmas.IsValid, Christmas.Progress, Christmas.EndTime));
    }

    [Fact]
    public void Each_day_brings_one_present()
    {
        VisitMap("2022-12-16 12:00");
        Win(5);
        Christmas.ClaimPrize();
        Win(2);
        VisitMap("2022-12-16 20:00");
        Assert.Equal((true, false, 7), (Christmas.IsTaken, Christmas.CanClaimPrize, Christmas.Progress));
        Assert.Equal(0, Christmas.ClaimPrize().infiniteMinutesAdded);
    }

    [Fact]
    public void One_series_follows_the_other()
    {
        (SeriesManager Series, string First, string Last)[] all =
        [
            (ThanksgivingSeriesManager.Instance, "2020-11-16", "2020-11-29"), (Christmas, "2022-12-16", "2022-12-25"), (SeriesPushLvNewYear2023Manager.Instance, "2022-12-26", "2023-01-03"),
        ];
        foreach (var (series, first, last) in all)
            foreach (var (day, runs) in new[] { (DateTime.Parse(first).AddDays(-1), false), (DateTime.Parse(first), true), (DateTime.Parse(last), true), (DateTime.Parse(last).AddDays(1), false) })
            {
                VisitMap($"{day:yyyy-MM-dd} 12:00", series);
                Assert.Equal(runs, series.IsValid);
            }
    }

    [Fact]
    public void A_present_that_waits_is_the_only_way_out_of_the_window()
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
        Assert.Equal(["100", "30m"], PanelHelper.GetPanel<MultiItemGetWindow>()!.Visible<Text>().Select(static text => text.Value.TrimStart('×')).Intersect(["100", "30m"]));
    }
}
