namespace Cubegrove.Game.Tests.Rewards;

public sealed class SevenDayPrizeTests : FlowTests
{
    public SevenDayPrizeTests()
    {
        game.Screen.Add(new PanelHelper());
        Progress.UpdateLevelStars(11, 3);
    }

    static SevenDayPrizeManager Manager => SevenDayPrizeManager.Instance;

    /// <summary>The program starts anew, and the player comes to the map so many times.</summary>
    void Start(int visits)
    {
        game.Running.Provide(new SevenDayPrizeManager());
        Manager.Load();
        for (var i = 0; i < visits; i++) Manager.CountMapEntry();
    }

    /// <summary>The last prize was taken that long ago.</summary>
    void Sleep(int days = 1) => game.Running.Store.Set("zvq_KeyLastPrizeTime", Clock.Now.AddDays(-days));

    [Fact]
    public void It_comes_once_a_day_from_the_second_start_on_when_the_player_returns_to_the_map()
    {
        Start(visits: 2);
        Assert.False(Manager.ShouldPop());
        Start(visits: 1);
        Assert.False(Manager.ShouldPop());
        Manager.CountMapEntry();
        Assert.True(Manager.ShouldPop());

        Manager.ClaimToday();
        Assert.False(Manager.ShouldPop());
        Assert.Equal(new(), Manager.ClaimToday());           // a second answer of the device
        Sleep(days: -1);                                     // the clock was set back
        Assert.False(Manager.ShouldPop());
        Sleep();
        Assert.True(Manager.ShouldPop());
    }

    [Fact]
    public void Missed_days_cost_nothing_and_after_the_seventh_the_first_prize_comes_again()
    {
        Start(visits: 0);
        Start(visits: 2);
        var coins = new List<int>();
        for (var day = 1; day <= 8; day++)
        {
            Sleep(days: day);
            Assert.True(Manager.ShouldPop());
            Manager.ClaimToday();
            coins.Add(inventory.gold);
        }

        Assert.Equal([110, 110, 110, 130, 130, 130, 130, 140], coins);
        Assert.Equal([1, 0, 0, 0, 0, 0, 0], Manager.GetDayStatuses());
        Assert.Equal(2, inventory.hammerNum);
        Assert.Equal(30, ReturnRewardManager.Instance.GetEntryValue(PrizeKind.prop_RandomPosBomb) / 60);
        Assert.Equal(60, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.Single(Told("SetAdjustEvent "), "iu63ps");   // the first day is reported once in a life
    }

    SevenDayPrizeWindow OpenOn(int day, Action? onClosed = null)
    {
        game.Running.Store.Set("zvq_KeyPrizeRateStatus", string.Concat(Enumerable.Repeat("1,", day - 1)));
        var window = Open<SevenDayPrizeWindow>();
        window.SetOnClosed(onClosed);
        Tap(window, "Claim");
        Assert.Contains("Daily bonus", Texts(window));       // it is still being unpacked
        Wait(1.6f);
        Tap(window, "Claim");
        return window;
    }

    [Fact]
    public void A_video_doubles_the_prize_once()
    {
        var closed = 0;
        var window = OpenOn(day: 7, () => closed++);
        Wait(.6f);
        Assert.Equal(["×1", "30m", "Double", "No, thanks"], Texts(window));
        Tap(window, "Double");
        WatchVideo();

        Assert.Equal(3, inventory.hammerNum);
        Assert.Equal(60, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.Equal(2, Manager.GetDayStatuses()[6]);
        var rewards = PanelHelper.GetPanel<MultiItemGetWindow>()!;
        Wait(1);
        Assert.Subset(Texts(rewards).ToHashSet(), new HashSet<string> { "×2", "60m" });
        Assert.Equal(0, closed);
        rewards.OnEscape();
        game.Step();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void Who_does_not_want_it_twice_has_it_once_and_goes_on()
    {
        var closed = 0;
        var window = OpenOn(day: 1, () => closed++);
        Wait(.6f);
        Tap(window, "NoThanks");
        Assert.Equal(110, inventory.gold);                   // whatever happens to the window now
        Wait(.3f);
        Assert.Equal((110, 1, false), (inventory.gold.Value, closed, window.Active));
    }

    [Fact]
    public void Without_a_video_nobody_is_asked()
    {
        game.Running.Store.Set("AdsPlayManager_Prefix_sign_in_double", 99);
        var window = OpenOn(day: 4);
        Assert.Equal((120, false), (inventory.gold.Value, window.Active));
        Assert.True(PanelHelper.GetPanel<MultiItemGetWindow>()!.Active);
    }
}
