namespace Cubegrove.Game.Tests.Services;

/// <summary>Counters of coins, payments and adverts, and the events that they send.</summary>
public sealed class TrackerTests : IDisposable
{
    TestGame game = TestGame.Start(now: "2023-09-10 12:00");

    public TrackerTests() => Start();

    public void Dispose() => game.Dispose();

    void Start()
    {
        ServiceSdkManager.Instance.Init();
        game.Step();
        AnalyticsSdkBridge.MarkReady();
        AppOpenCountManager.Instance.RecordAppOpen();
        game.Device.Calls.Clear();
        RunningGame.Get<Trackers>().Load();
    }

    /// <summary>Restarts the game at this time with the saved data.</summary>
    void Return(string now)
    {
        var store = game.Running.Store;
        game.Dispose();
        game = TestGame.Start(now: now, store: store);
        Start();
    }

    /// <summary>Attribution events sent since the last call, limited to those that contain the text.</summary>
    string SentEvents(string about = "")
    {
        var events = game.Device.Calls.Where(call => call.StartsWith("LogEvent e_") && call.Contains(about));
        var sent = string.Join(' ', events.Select(static call => call["LogEvent e_".Length..]));
        game.Device.Calls.Clear();
        return sent;
    }

    static void Earn(int coins) => PlayerDataManager.Instance.inventory.SetGold(PlayerDataManager.Instance.inventory.gold + coins);
    static void Pay(float dollars) => Managers.Notify<IPaymentListener>(manager => manager.OnPaid(1, dollars));
    static void Watch(int videos)
    {
        for (var i = 0; i < videos; i++) GameInterfaceManager.Instance.ShowVideo_Num_Add("");
    }

    [Fact]
    public void Coins_earned_or_spent_are_counted_for_a_week_and_reported_by_the_hundred()
    {
        Earn(50);
        Earn(300);
        Earn(10);
        Assert.Equal("1_within7days_collect_300coins_act", SentEvents());
        Earn(-120);
        Assert.Equal("1_within7days_use_100coins_act", SentEvents());

        Return("2023-09-17 11:59");
        Earn(700);
        Assert.Equal("1_within7days_collect_1000coins_act", SentEvents("7days"));
        Return("2023-09-17 12:01");
        Earn(100);
        Assert.Equal("1_within7days_collect_100coins_act", SentEvents("7days"));
    }

    [Fact]
    public void Payments_are_counted_for_a_week_and_in_total()
    {
        Pay(.99f);
        Assert.Equal("1_within7days_all_iap", SentEvents());
        Pay(9.99f);
        Assert.Equal("1_within7days_pay10_iap 1_all_pay10_iap", SentEvents());
        Return("2023-09-18 12:00");
        Pay(139.99f);
        Assert.Equal("1_within7days_pay100_iap 1_within7days_all_iap 1_all_pay100_iap", SentEvents("_iap"));
        Pay(349.02f);                                        // 499.99 in total
        Assert.Equal("1_all_pay200_iap", SentEvents());
    }

    /// <summary>These events have no id yet, so nothing is sent, but the reached amount is saved.</summary>
    [Theory]
    [InlineData("2023-09-14 11:59", 0, "")]
    [InlineData("2023-09-14 12:00", 250, "1_day5to7_use_200coins_act,")]
    [InlineData("2023-09-17 12:00", 0, "")]
    public void Coins_spent_on_days_5_to_7_are_counted_separately(string now, int counted, string reached)
    {
        Return(now);
        Earn(-250);

        Assert.Equal(counted, game.Running.Store.Get("zvq_KeyGoldNum_GoldPayAtDay_5_To_7", 0));
        Assert.Equal(reached, game.Running.Store.Get("zvq_KeyMessageHasSend_GoldPayAtDay_5_To_7", ""));
    }

    [Fact]
    public void Videos_of_a_day_are_reported_from_the_fifth_on()
    {
        Watch(12);

        Assert.Contains("""UserSet {"total_ad_times":12}""", game.Device.Calls);
        Assert.Equal("1_watch_videox5_more_act 1_watch_videox6_more_act 1_watch_videox7_more_act 1_watch_videox8_more_act"
            + string.Concat(Enumerable.Repeat(" 1_watch_videox9_more_act", 4)), SentEvents());
    }

    [Fact]
    public void Paying_players_report_the_first_start_of_a_day_and_up_to_ten_videos()
    {
        PlayerDataManager.Instance.inventory.SetUserTotalCash(.99f);
        Return("2023-09-10 18:00");
        Assert.Equal("", SentEvents());
        Return("2023-09-11 00:01");
        Assert.Equal("1_stargame_payplayer_act", SentEvents());
        Watch(11);
        Assert.Equal(10, SentEvents().Split(' ').Count(static name => name.EndsWith("payplayer_act")));
    }

    [Theory]
    [InlineData(0, "2_0ts_inter_ad_imp")]
    [InlineData(4, "2_5ts_inter_ad_imp")]
    [InlineData(11, "2_10tsmore_inter_ad_imp")]
    public void The_number_of_interstitials_is_reported_at_the_first_start_after_24_hours(int seen, string expected)
    {
        for (var i = 0; i < seen; i++) GameInterfaceManager.Instance.ChaPing_Num_Add("");
        Return("2023-09-11 11:59");
        Assert.Equal("", SentEvents("inter"));
        Return("2023-09-14 12:00");
        Assert.Equal(expected, SentEvents("inter"));
    }

    [Theory]
    [InlineData(199, "")]
    [InlineData(1399, "2_reserve_1200coins_act")]
    [InlineData(5000, "2_reserve_2000coins_act")]
    public void The_number_of_coins_is_reported_at_the_first_start_of_a_day(int coins, string expected)
    {
        PlayerDataManager.Instance.inventory.SetGold(coins);
        Return("2023-09-11 08:00");
        Assert.Equal(expected, SentEvents());
        Return("2023-09-11 09:00");
        Assert.Equal("", SentEvents());
    }
}
