namespace Cubegrove.Game.Tests.Events;

public sealed class DailyGiftTests : FlowTests
{
    const int Choose = 45;                                   // in steps: until the boxes lie there

    static FatherDayGiftManager Gifts => FatherDayGiftManager.Instance;

    string Drawn => game.Running.Store.Get("zvq_KeyHasGetPrizeIndex_FatherDayGiftManager", "");

    void VisitMap(string time)
    {
        game.Sleep(DateTime.Parse(time) - Clock.Now);
        Gifts.Renew();
    }

    static bool Opens => ((IOpensOnMap)Gifts).Occasions.Single().IsDue();

    FatherDayGiftWindow OpenWindow()
    {
        Progress.UpdateLevelStars(29, 3);                        // before that nobody is asked to watch a video
        VisitMap("2023-09-10 12:00:00");
        game.Screen.Add(new PanelHelper());
        var window = Open<FatherDayGiftWindow>();
        game.Step(Choose);
        return window;
    }

    static Button Box(WindowBase window, int number) => window.All<DailyGiftBox>().ElementAt(number).Tap;
    static string[] Open(WindowBase window) => [.. window.All<DailyGiftBox>().Select(static box => box.All<Text>().Single() is { Parent.Seen: true } text ? text.Value : "")];

    [Fact]
    public void Each_day_of_the_festival_brings_one_from_its_first_second_on()
    {
        VisitMap("2023-09-05 00:00:00");
        Assert.False(Gifts.IsValid);
        VisitMap("2023-09-05 00:00:01");
        Assert.Equal((true, new DateTime(2023, 9, 5, 23, 59, 59)), (Gifts.IsValid, Gifts.EndTime));
        Assert.Equal("zvq_FatherDayGift_2023_9_5,", game.Running.Store.Get("zvq_KeyOpenStatus_FatherDayGiftManager_20230324", ""));
        Gifts.ClaimPrizes();

        VisitMap("2023-09-06 00:00:00");
        Assert.False(Gifts.IsValid);
        VisitMap("2023-09-06 00:00:01");
        Assert.Equal((true, ""), (Gifts.IsValid, Drawn));
        VisitMap("2023-09-18 12:00:00");
        Assert.False(Gifts.IsValid);
    }

    [Fact]
    public void One_is_free_two_come_for_a_video_and_none_comes_twice_a_day()
    {
        for (var day = 1; day <= 17; day++)
        {
            VisitMap($"2023-09-{day:00} 12:00:00");
            Assert.Equal([1, 2, 0], [Gifts.ClaimPrizes().Count, Gifts.ClaimPrizes().Count, Gifts.ClaimPrizes().Count]);
            Assert.Equal(3, Drawn.Split(',', StringSplitOptions.RemoveEmptyEntries).Distinct().Count());
            VisitMap($"2023-09-{day:00} 20:00:00");
            Assert.False(Gifts.IsValid);
        }
    }

    [Fact]
    public void Its_window_waits_a_while_for_a_video_and_comes_once_a_day()
    {
        VisitMap("2023-09-10 12:00:00");
        Assert.True(Opens);
        using var other = TestGame.Start(now: "2023-09-10 12:00:00");        // its device has loaded none yet
        Gifts.Renew();
        Assert.False(Opens);
        other.Sleep(TimeSpan.FromMinutes(11));
        Assert.True(Opens);
        ((IOpensOnMap)Gifts).Occasions.Single().Before!();
        Assert.False(Opens);
    }

    [Fact]
    public void What_jumps_out_of_a_box_is_there_even_if_the_game_ends_then()
    {
        var window = OpenWindow();
        game.Tap(Box(window, 1));
        Wait(.25f);
        Assert.Equal("", Drawn);
        Wait(.1f);
        Assert.Single(Drawn.Split(',', StringSplitOptions.RemoveEmptyEntries));
        Assert.Equal(1, game.Running.Store.Get("zvq_KeyGetPrizeCount_FatherDayGiftManager", 0));
    }

    [Fact]
    public void After_a_video_the_others_open_from_left_to_right()
    {
        var window = OpenWindow();
        var gold = inventory.gold.Value;
        game.Tap(Box(window, 1));
        game.Tap(Box(window, 2));                                // too late
        Wait(1);
        Assert.Equal([false, true, false], Open(window).Select(static text => text != ""));
        window.OnEscape();
        Tap(window, "Video");
        WatchVideo();
        Wait(.5f);
        Assert.Equal([true, true, false], Open(window).Select(static text => text != ""));
        Wait(1);
        Assert.Equal([true, true, true], Open(window).Select(static text => text != ""));

        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Wait(1);
        Assert.Equal(3, Drawn.Split(',', StringSplitOptions.RemoveEmptyEntries).Length);
        Tap(window, "Claim");
        Wait(1);
        Assert.False(window.Active);
        var coins = Drawn.Split(',', StringSplitOptions.RemoveEmptyEntries).Sum(static number => number switch { "0" => 15, "1" => 20, "2" => 25, _ => 0 });
        Assert.Equal(gold + coins, inventory.gold.Value);
    }

    [Fact]
    public void Without_a_video_there_is_just_the_free_one()
    {
        game.Running.Store.Set("AdsPlayManager_Prefix_father_day_gift", 99);
        var window = OpenWindow();
        game.Tap(Box(window, 0));
        Wait(1);
        Tap(window, "Claim");
        Wait(1);
        Assert.Equal((false, true), (window.Active, Gifts.IsValid));
    }
}
