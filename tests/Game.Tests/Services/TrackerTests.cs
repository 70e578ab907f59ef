namespace Cubegrove.Game.Tests.Services;

/// <summary>Counts of coins, payments and adverts, and the events that follow from them.</summary>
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

    void Return(string now)
    {
        var store = game.Running.Store;
        game.Dispose();
        game = TestGame.Start(now: now, store: store);
        Start();
    }

    /// <summary>What the attribution service has heard about something since the last time, or the start of the game.</summary>
    string Sent(string about = "")
    {
        var sent = string.Join(' ', from call in game.Device.Calls where call.StartsWith("LogEvent e_") && call.Contains(about) select call["LogEvent e_".Length..]);
        game.Device.Calls.Clear();
        return sent;
    }

    static void Earn(int coins) => PlayerDataManager.Instance.inventory.SetGold(PlayerDataManager.Instance.inventory.gold + coins);
    static void Pay(float dollars) => Managers.Tell<IFollowsPayments>(manager => manager.OnPaid(1, dollars));
    static void Watch(int videos)
    {
        for (var i = 0; i < videos; i++) GameInterfaceManager.Instance.ShowVideo_Num_Add("");
    }

    [Fact]
    public void Coins_of_a_week_report_each_hundred_once_and_none_that_was_jumped_over()
    {
        Earn(50);
        Earn(300);
        Earn(10);
        Assert.Equal("1_within7days_collect_300coins_act", Sent());
        Earn(-120);
        Assert.Equal("1_within7days_use_100coins_act", Sent());

        Return("2023-09-17 11:59");
        Earn(700);
        Assert.Equal("1_within7days_collect_1000coins_act", Sent("7days"));
        Return("2023-09-17 12:01");
        Earn(100);
        Assert.Equal("1_within7days_collect_100coins_act", Sent("7days"));
    }

    [Fact]
    public void Payments_count_for_a_week_and_for_ever()
    {
        Pay(.99f);
        Assert.Equal("1_within7days_all_iap", Sent());
        Pay(9.99f);
        Assert.Equal("1_within7days_pay10_iap 1_all_pay10_iap", Sent());
        Return("2023-09-18 12:00");
        Pay(139.99f);
        Assert.Equal("1_within7days_pay100_iap 1_within7days_all_iap 1_all_pay100_iap", Sent("_iap"));
        Pay(349.02f);                                        // 499.99 in all
        Assert.Equal("1_all_pay200_iap", Sent());
    }

    /// <summary>No event of that time has an id yet. What was reached is remembered all the same.</summary>
    [Theory]
    [InlineData("2023-09-14 11:59", 0, "")]
    [InlineData("2023-09-14 12:00", 250, "1_day5to7_use_200coins_act,")]
    [InlineData("2023-09-17 12:00", 0, "")]
    public void Coins_of_days_5_to_7_are_counted_apart(string now, int counted, string reached)
    {
        Return(now);
        Earn(-250);

        Assert.Equal((counted, reached), (game.Running.Store.Get("zvq_KeyGoldNum_GoldPayAtDay_5_To_7", 0), game.Running.Store.Get("zvq_KeyMessageHasSend_GoldPayAtDay_5_To_7", "")));
    }

    [Fact]
    public void Videos_of_a_day_report_from_the_fifth_on()
    {
        Watch(12);

        Assert.Contains("""UserSet {"total_ad_times":12}""", game.Device.Calls);
        Assert.Equal("1_watch_videox5_more_act 1_watch_videox6_more_act 1_watch_videox7_more_act 1_watch_videox8_more_act"
            + string.Concat(Enumerable.Repeat(" 1_watch_videox9_more_act", 4)), Sent());
    }

    [Fact]
    public void Players_who_pay_report_their_first_start_of_a_day_and_ten_videos()
    {
        PlayerDataManager.Instance.inventory.SetUserTotalCash(.99f);
        Return("2023-09-10 18:00");
        Assert.Equal("", Sent());
        Return("2023-09-11 00:01");
        Assert.Equal("1_stargame_payplayer_act", Sent());
        Watch(11);
        Assert.Equal(10, Sent().Split(' ').Count(static name => name.EndsWith("payplayer_act")));
    }

    [Theory]
    [InlineData(0, "2_0ts_inter_ad_imp")]
    [InlineData(4, "2_5ts_inter_ad_imp")]
    [InlineData(11, "2_10tsmore_inter_ad_imp")]
    public void Interstitials_are_reported_when_their_day_is_over(int seen, string expected)
    {
        for (var i = 0; i < seen; i++) GameInterfaceManager.Instance.ChaPing_Num_Add("");
        Return("2023-09-11 11:59");
        Assert.Equal("", Sent("inter"));
        Return("2023-09-14 12:00");
        Assert.Equal(expected, Sent("inter"));
    }

    [Theory]
    [InlineData(199, "")]
    [InlineData(1399, "2_reserve_1200coins_act")]
    [InlineData(5000, "2_reserve_2000coins_act")]
    public void Each_day_begins_with_a_look_into_the_purse(int coins, string expected)
    {
        PlayerDataManager.Instance.inventory.SetGold(coins);
        Return("2023-09-11 08:00");
        Assert.Equal(expected, Sent());
        Return("2023-09-11 09:00");
        Assert.Equal("", Sent());
    }
}
