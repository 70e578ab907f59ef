namespace Cubegrove.Game.Tests.Rewards;

public sealed class SevenDayPrizeTests : FlowTests
{
    public SevenDayPrizeTests()
    {
        game.Screen.Add(new PanelHelper());
        Progress.UpdateLevelStars(11, 3);
    }

    static SevenDayPrizeManager Manager => SevenDayPrizeManager.Instance;

    /// <summary>Restarts the feature as at a start of the program, then opens the map this many times.</summary>
    void Start(int visits)
    {
        game.Running.Provide(new SevenDayPrizeManager());
        Manager.Load();
        for (var i = 0; i < visits; i++) Manager.CountMapEntry();
    }

    /// <summary>Makes the last claim appear to be this many days ago.</summary>
    void SetDaysSinceClaim(int days = 1) => game.Running.Store.Set("zvq_KeyLastPrizeTime", Clock.Now.AddDays(-days));

    [Fact]
    public void The_daily_bonus_waits_for_a_second_start_and_its_second_visit_to_the_map_and_opens_once_a_day()
    {
        Start(visits: 2);
        Assert.False(Manager.ShouldPop());
        Start(visits: 1);
        Assert.False(Manager.ShouldPop());
        Manager.CountMapEntry();
        Assert.True(Manager.ShouldPop());

        Manager.ClaimToday();
        Assert.False(Manager.ShouldPop());
        Assert.Equal(new(), Manager.ClaimToday());           // a repeated answer of the device
        SetDaysSinceClaim(days: -1);                         // the clock was set back
        Assert.False(Manager.ShouldPop());
        SetDaysSinceClaim();
        Assert.True(Manager.ShouldPop());
    }

    [Fact]
    public void Missed_days_do_not_reset_the_daily_bonus_and_after_the_seventh_it_starts_again()
    {
        Start(visits: 0);
        Start(visits: 2);
        var coins = new List<int>();
        for (var day = 1; day <= 8; day++)
        {
            SetDaysSinceClaim(days: day);
            Assert.True(Manager.ShouldPop());
            Manager.ClaimToday();
            coins.Add(inventory.gold);
        }

        Assert.Equal([110, 110, 110, 130, 130, 130, 130, 140], coins);
        Assert.Equal([1, 0, 0, 0, 0, 0, 0], Manager.GetDayStatuses());
        Assert.Equal(2, inventory.hammerNum);
        Assert.Equal(30, ReturnRewardManager.Instance.GetEntryValue(PrizeKind.prop_RandomPosBomb) / 60);
        Assert.Equal(60, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.Single(game.DeviceCalls("SetAdjustEvent "), "iu63ps");   // the first day is reported only once
    }

    SevenDayPrizeWindow OpenAndClaim(int day, Action? onClosed = null)
    {
        game.Running.Store.Set("zvq_KeyPrizeRateStatus", string.Concat(Enumerable.Repeat("1,", day - 1)));
        var window = Open<SevenDayPrizeWindow>();
        window.SetOnClosed(onClosed);
        Tap(window, "Claim");
        Assert.Contains("Daily bonus", Texts(window));       // the prize is still being unpacked
        Wait(1.6f);
        Tap(window, "Claim");
        return window;
    }

    [Fact]
    public void A_video_doubles_the_daily_bonus_once()
    {
        var closed = 0;
        var window = OpenAndClaim(day: 7, () => closed++);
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
    public void Declining_the_video_gives_the_single_bonus()
    {
        var closed = 0;
        var window = OpenAndClaim(day: 1, () => closed++);
        Wait(.6f);
        Tap(window, "NoThanks");
        Assert.Equal(110, inventory.gold);                   // given before the window closes
        Wait(.3f);
        Assert.Equal((110, 1, false), (inventory.gold.Value, closed, window.Active));
    }

    sealed class Counter : Node, ICoinTarget { public Node CoinIcon => this; }

    [Fact]
    public void The_coins_fly_once_after_a_double_click()
    {
        game.Screen.Add(new Counter());
        Open<PropCollectWindow>();
        var window = OpenAndClaim(day: 1);
        Wait(.6f);
        var shown = new List<int>();
        PlayerDataManager.Instance.mAc_RefreshGold += shown.Add;
        for (var clicks = 0; clicks < 2; clicks++) Tap(window, "NoThanks");
        Wait(3);
        Assert.Equal([101, 102, 103, 104, 105, 106, 107, 110], shown);
    }

    [Fact]
    public void Without_an_available_video_the_bonus_is_given_at_once()
    {
        game.Running.Store.Set("AdsPlayManager_Prefix_sign_in_double", 99);
        var window = OpenAndClaim(day: 4);
        Assert.Equal((120, false), (inventory.gold.Value, window.Active));
        Assert.True(PanelHelper.GetPanel<MultiItemGetWindow>()!.Active);
    }
}
