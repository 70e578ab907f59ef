namespace Cubegrove.Game.Tests.Events;

public sealed class DailyGiftTests : FlowTests
{
    const int StepsUntilReady = 45;                          // steps until the boxes can be tapped

    static FatherDayGiftManager Gifts => FatherDayGiftManager.Instance;

    string SavedGifts => game.Running.Store.Get("zvq_KeyHasGetPrizeIndex_FatherDayGiftManager", "");

    void VisitMap(string time)
    {
        game.SetClock(time);
        Gifts.Renew();
    }

    static bool IsDue => ((IMapPopUpSource)Gifts).PopUps.Single().IsDue();

    FatherDayGiftWindow OpenWindow()
    {
        Progress.UpdateLevelStars(29, 3);                    // videos are offered only from some level on
        VisitMap("2023-09-10 12:00:00");
        game.Screen.Add(new PanelHelper());
        var window = Open<FatherDayGiftWindow>();
        game.Step(StepsUntilReady);
        return window;
    }

    static Button Box(WindowBase window, int number) => window.All<DailyGiftBox>().ElementAt(number).TapArea;
    /// <summary>Texts on the gifts in the three boxes. The text of a closed box is empty.</summary>
    static string[] BoxTexts(WindowBase window) =>
        [.. window.All<DailyGiftBox>().Select(static box => box.All<Text>().Single() is { Parent.IsVisible: true } text ? text.Value : "")];

    [Fact]
    public void The_event_begins_anew_on_each_of_its_days()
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
        Assert.Equal((true, ""), (Gifts.IsValid, SavedGifts));
        VisitMap("2023-09-18 12:00:00");
        Assert.False(Gifts.IsValid);
    }

    [Fact]
    public void Each_day_gives_one_free_gift_and_two_more_for_a_video()
    {
        for (var day = 1; day <= 17; day++)
        {
            VisitMap($"2023-09-{day:00} 12:00:00");
            Assert.Equal([1, 2, 0], [Gifts.ClaimPrizes().Count, Gifts.ClaimPrizes().Count, Gifts.ClaimPrizes().Count]);
            Assert.Equal(3, SavedGifts.Split(',', StringSplitOptions.RemoveEmptyEntries).Distinct().Count());
            VisitMap($"2023-09-{day:00} 20:00:00");
            Assert.False(Gifts.IsValid);
        }
    }

    [Fact]
    public void The_gift_window_waits_up_to_ten_minutes_for_a_video_and_opens_once_a_day()
    {
        VisitMap("2023-09-10 12:00:00");
        Assert.True(IsDue);
        using var other = TestGame.Start(now: "2023-09-10 12:00:00");        // no video is loaded in this game yet
        Gifts.Renew();
        Assert.False(IsDue);
        other.MoveClock(TimeSpan.FromMinutes(11));
        Assert.True(IsDue);
        Gifts.ClaimPrizes();
        Assert.False(IsDue);
    }

    [Fact]
    public void A_gift_is_saved_as_soon_as_its_box_opens()
    {
        var window = OpenWindow();
        game.Tap(Box(window, 1));
        Wait(.25f);
        Assert.Equal("", SavedGifts);
        Wait(.1f);
        Assert.Single(SavedGifts.Split(',', StringSplitOptions.RemoveEmptyEntries));
        Assert.Equal(1, game.Running.Store.Get("zvq_KeyGetPrizeCount_FatherDayGiftManager", 0));
    }

    [Fact]
    public void After_a_video_the_other_boxes_open_from_left_to_right()
    {
        var window = OpenWindow();
        var gold = inventory.gold.Value;
        game.Tap(Box(window, 1));
        game.Tap(Box(window, 2));                            // only the first box is free
        Wait(1);
        Assert.Equal([false, true, false], BoxTexts(window).Select(static text => text != ""));
        window.OnEscape();
        Tap(window, "Video");
        WatchVideo();
        Wait(.5f);
        Assert.Equal([true, true, false], BoxTexts(window).Select(static text => text != ""));
        Wait(1);
        Assert.Equal([true, true, true], BoxTexts(window).Select(static text => text != ""));

        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Wait(1);
        Assert.Equal(3, SavedGifts.Split(',', StringSplitOptions.RemoveEmptyEntries).Length);
        Tap(window, "Claim");
        Wait(1);
        Assert.False(window.Active);
        var coins = SavedGifts.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Sum(static number => number switch { "0" => 15, "1" => 20, "2" => 25, _ => 0 });
        Assert.Equal(gold + coins, inventory.gold.Value);
    }

    [Fact]
    public void Without_a_video_only_the_free_gift_is_given()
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
