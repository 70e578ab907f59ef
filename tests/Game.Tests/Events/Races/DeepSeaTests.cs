namespace Cubegrove.Game.Tests.Events;

public sealed class DeepSeaTests : IDisposable
{
    readonly MapGame game = new(60, now: "2023-09-10 12:00", opener: nameof(DeepSeaManager));
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    static DeepSeaManager Sea => DeepSeaManager.Instance;

    public DeepSeaTests() => EventGate.Open();

    public void Dispose() => game.Dispose();

    void VisitMap(string now = "2023-09-10 12:00")
    {
        game.Game.SetClock(now);
        MapUpkeep.Run(MapUpkeep.Table);
    }

    void Dive(int won)
    {
        VisitMap();
        Assert.True(Sea.StartFree());
        MapGame.Win(won);
    }

    T Open<T>() where T : WindowBase, new() => game.Game.Open<T>(steps: 0);

    void Tap(WindowBase window, string key) => game.Game.Tap(key, window);

    static string[] Finds(DeepSeaWindow window) =>
        [.. window.Visible<DeepSeaFinds>().Single().Visible<Text>().Select(static text => text.Value)];

    // ---- dive animation

    [Theory]
    [InlineData(1)]
    [InlineData(3)]                                          // 20 frames per second
    [InlineData(60 / 144f)]
    public void The_turtle_dives_to_the_current_depth_and_collects_the_prizes_on_its_way(float speed)
    {
        Dive(won: 3);
        var window = Open<DeepSeaWindow>();
        var sea = window.Visible<DeepSeaView>().Single();
        game.Game.Running.TimeScale = speed;
        var (began, from, reachedAt) = (Clock.Time, sea.DiveDepth, new List<double>());
        while (Clock.Time - began < 2.6)
        {
            game.Game.Step();
            while (reachedAt.Count < Sea.ShownProgress) reachedAt.Add(Clock.Time - began);
            window.OnEscape();                               // has no effect before the turtle has arrived
            if (Clock.Time - began < 2.5) Assert.True(window.Shown);
            if (Clock.Time - began < .5) Assert.Equal(from, sea.DiveDepth);
        }
        Assert.Equal(710, sea.DiveDepth - from, .01f);
        Assert.Equal(3, reachedAt.Count);
        foreach (var (expected, seen) in new[] { 1.04, 1.79, 2.53 }.Zip(reachedAt))
            Assert.InRange(seen, expected - .01, expected + .01 + speed / 60);
    }

    [Fact]
    public void No_prize_is_skipped_by_a_long_frame()
    {
        Dive(won: 3);
        var window = Open<DeepSeaWindow>();
        game.Game.Running.TimeScale = 60;
        game.Game.Step(6);
        Assert.Equal(["×2", "×2", "15m"], Finds(window));
    }

    [Fact]
    public void A_dive_hidden_halfway_continues_from_the_depth_already_shown()
    {
        Dive(won: 3);
        var window = Open<DeepSeaWindow>();
        game.Game.Step(75);
        window.Active = false;
        game.Game.Step(60);
        Assert.Equal(1, Sea.ShownProgress);

        Open<DeepSeaWindow>();
        Assert.Equal(["×2"], Finds(window));
        game.Game.Step(240);
        Assert.Equal(["×2", "×2", "15m"], Finds(window));
        window.OnEscape();
        game.Game.Step(30);
        Assert.False(window.Shown);
    }

    // ---- claiming or losing the prizes

    [Fact]
    public void Claiming_the_prizes_asks_for_confirmation_and_ends_the_dive()
    {
        Dive(won: 3);
        Sea.ShownProgress = 3;
        var (rockets, bombs, window) = (inventory.randomPosRocket.Value, inventory.randomPosBomb.Value, Open<DeepSeaWindow>());
        Tap(window, "Claim");
        var question = PanelHelper.GetPanel<DeepSeaGetPrizeWindow>()!;
        question.OnEscape();
        game.Game.Step(30);
        Assert.Equal((true, 3), (window.Shown, Sea.Progress));

        Tap(window, "Claim");
        game.Game.Step(30);
        Tap(question, "Claim");
        Assert.Equal((rockets + 2, bombs + 2, false, 0), (inventory.randomPosRocket, inventory.randomPosBomb, Sea.IsValid, Sea.Progress));
        Assert.InRange(PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 14, 15);
        Assert.Equal(["MultiItemGetWindow"], game.Game.Windows);
        Assert.Empty(Sea.ClaimPrize().ToItems());
    }

    [Fact]
    public void After_the_end_wins_still_count_until_the_prizes_are_claimed()
    {
        Dive(won: 3);
        VisitMap("2023-09-20 12:00");
        Assert.Equal(["DeepSeaWindow"], game.Visit());
        MapGame.Win(1);
        Assert.Equal(4, Sea.Progress);
        Sea.ShownProgress = 4;

        var window = Open<DeepSeaWindow>();
        window.OnEscape();
        game.Game.Step(30);
        Tap(window, "Claim");                                // needs no confirmation after the end
        Assert.Equal((true, 3), (MapGame.IsOpen<MultiItemGetWindow>(), inventory.hammerNum));
    }

    [Fact]
    public void When_the_event_ends_while_the_window_is_open_only_the_claim_button_remains()
    {
        Dive(won: 3);
        Sea.ShownProgress = 3;
        var window = Open<DeepSeaWindow>();
        game.Game.Step(30);
        game.Game.MoveClock(TimeSpan.FromDays(8));
        game.Game.Tap(window.Visible<Button>().Single(static button => button.Image == "ui/close"));
        Assert.DoesNotContain(window.Visible<Button>(), static button => button.Image == "ui/close");
        Tap(window, "Claim");
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
    }

    [Theory]
    [InlineData(3)]
    [InlineData(30)]
    public void Losing_a_level_loses_all_prizes_of_the_dive(int won)
    {
        Dive(won);
        var stakes = Managers.All<IStakeSource>().SelectMany(static manager => manager.GetStakes()).Count();
        var hammers = inventory.hammerNum.Value;
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal((won == 3 ? 3 : 7, false, 0, hammers), (stakes, Sea.IsValid, Sea.Progress, inventory.hammerNum));
        Assert.Empty(game.Visit());
    }

    [Fact]
    public void At_the_bottom_the_window_closes_only_by_claiming_the_treasure()
    {
        Dive(won: 31);
        Sea.ShownProgress = 30;
        var window = Open<DeepSeaWindow>();
        game.Game.Step(30);
        window.OnEscape();
        game.Game.Step(30);
        Assert.True(window.Shown);
        Assert.DoesNotContain(window.Visible<Button>(), static button => button.Image == "ui/close");
    }

    [Theory]
    [InlineData(199, 3150, 2, 18, 14, 15)]
    [InlineData(200, 3300, 0, 24, 24, 0)]
    [InlineData(1000, 6950, 0, 24, 24, 0)]
    public void The_prizes_depend_on_the_level_at_which_the_dive_began(
        int level, int coins, int rockets, int hammers, int wheels, int minutes)
    {
        game.Reach(level);
        Dive(won: 30);
        game.Reach(level + 1);
        var treasure = Sea.GetAccumulatedPrize(Sea.Progress);
        Assert.Equal(
            (coins, rockets, hammers, wheels, minutes),
            (treasure.gold, treasure.preProp1, treasure.gameProp1, treasure.gameProp3, treasure.infiniteMinutesAdded));
    }

    // ---- start of a dive

    [Fact]
    public void One_dive_a_day_is_free_and_none_starts_after_the_end_even_if_the_clock_is_set_back()
    {
        Dive(won: 0);
        PlayerDataManager.Instance.LoseLevel();
        VisitMap("2023-09-10 20:00");
        Assert.Equal((true, false), (Sea.CanStart, Sea.StartFree()));
        game.Game.MoveClock(TimeSpan.FromHours(12));         // the game stays open over midnight
        MapUpkeep.RenewEvents();
        Assert.True(Sea.StartFree());

        VisitMap("2023-09-18 00:00");                        // no prizes are waiting, so the event ends
        Assert.False(Sea.IsValid);
        VisitMap("2023-09-12 12:00");
        Assert.False(Sea.CanStart);
    }

    [Theory]
    [InlineData(200, 0, "DeepSeaWindow")]
    [InlineData(199, 199, "DeepSeaStartWindow ShopWindow")]
    public void A_second_dive_on_the_same_day_costs_coins(int coins, int left, string windows)
    {
        VisitMap();
        game.Game.Running.Store.Set("veko_KeyFreeCount_DeepSeaManager", 0);
        inventory.SetGold(coins);
        game.Screen.Add(new PanelHelper());
        Sea.OnTapped();
        game.Game.Step(30);
        var start = PanelHelper.GetPanel<DeepSeaStartWindow>()!;
        Tap(start, "Start");
        game.Game.Step(30);
        Assert.Equal((left, left == 0), (inventory.gold, Sea.IsValid));
        Assert.Equal(windows, string.Join(' ', game.Game.Windows));
    }

    [Fact]
    public void A_player_who_has_won_all_levels_cannot_pay_for_a_dive()
    {
        game.Reach(ProgressManager.LevelCount);
        VisitMap();
        inventory.SetGold(DeepSeaManager.Price);
        Assert.Equal((false, DeepSeaManager.Price), (Sea.StartForCoins(), inventory.gold));
        Assert.Empty(game.Visit());
    }

    [Fact]
    public void The_map_offers_the_free_dive_by_itself()
    {
        Assert.Equal(["DeepSeaStartWindow"], game.Visit());
        Assert.True(Sea.StartFree());
        Assert.Equal(["DeepSeaWindow"], game.Visit());       // shows the start of the dive
        Assert.Empty(game.Visit());
    }
}
