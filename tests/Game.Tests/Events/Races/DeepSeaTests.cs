namespace Cubegrove.Game.Tests.Events;

public sealed class DeepSeaTests : IDisposable
{
    readonly MapGame game = new(60, now: "2023-09-10 12:00", opener: nameof(DeepSeaManager));
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    static DeepSeaManager Sea => DeepSeaManager.Instance;

    public DeepSeaTests() => EventGate.Open();

    public void Dispose() => game.Dispose();

    void ComeToMap(string now = "2023-09-10 12:00")
    {
        game.Game.Sleep(DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture) - Clock.Now);
        MapUpkeep.Run(MapUpkeep.Table);
    }

    void Dive(int won)
    {
        ComeToMap();
        Assert.True(Sea.StartFree());
        MapGame.Win(won);
    }

    T Open<T>() where T : WindowBase, new()
    {
        return game.Game.Open<T>(steps: 0);
    }

    void Tap(WindowBase window, string key) => game.Game.Tap(key, window);

    static string[] Finds(DeepSeaWindow window) => [.. window.Visible<DeepSeaFinds>().Single().Visible<Text>().Select(static text => text.Value)];

    // ---- the dive

    [Theory]
    [InlineData(1)]
    [InlineData(3)]                                          // 20 frames a second
    [InlineData(60 / 144f)]
    public void The_turtle_swims_to_where_it_has_come_and_what_it_passes_flies_to_its_finds(float speed)
    {
        Dive(won: 3);
        var window = Open<DeepSeaWindow>();
        var sea = window.Visible<DeepSeaCountry>().Single();
        game.Game.Running.TimeScale = speed;
        var (began, from, left) = (Clock.Time, sea.Dived, new List<double>());
        while (Clock.Time - began < 2.6)
        {
            game.Game.Step();
            while (left.Count < Sea.ShownProgress) left.Add(Clock.Time - began);
            window.OnEscape();                               // not before it has arrived
            if (Clock.Time - began < 2.5) Assert.True(window.Shown);
            if (Clock.Time - began < .5) Assert.Equal(from, sea.Dived);
        }
        Assert.Equal(710, sea.Dived - from, .01f);
        Assert.Equal(3, left.Count);
        foreach (var (expected, seen) in new[] { 1.04, 1.79, 2.53 }.Zip(left)) Assert.InRange(seen, expected - .01, expected + .01 + speed / 60);
    }

    [Fact]
    public void After_a_stall_no_prize_is_missing()
    {
        Dive(won: 3);
        var window = Open<DeepSeaWindow>();
        game.Game.Running.TimeScale = 60;
        game.Game.Step(6);
        Assert.Equal(["×2", "×2", "15m"], Finds(window));
    }

    [Fact]
    public void Hidden_in_the_middle_of_a_dive_it_goes_on_from_there()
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

    // ---- all or nothing

    [Fact]
    public void What_was_found_is_taken_after_a_question_and_ends_the_dive()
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
    public void When_the_time_is_up_the_prize_waits_on_the_map_as_long_as_no_level_is_lost()
    {
        Dive(won: 3);
        ComeToMap("2023-09-20 12:00");
        Assert.Equal(["DeepSeaWindow"], game.Visit());
        MapGame.Win(1);
        Assert.Equal(4, Sea.Progress);
        Sea.ShownProgress = 4;

        var window = Open<DeepSeaWindow>();
        window.OnEscape();
        game.Game.Step(30);
        Tap(window, "Claim");                                // nothing is asked: there is no way on
        Assert.Equal((true, 3), (MapGame.IsOpen<MultiItemGetWindow>(), inventory.hammerNum));
    }

    [Fact]
    public void When_its_time_runs_out_before_the_players_eyes_no_dead_button_is_left()
    {
        Dive(won: 3);
        Sea.ShownProgress = 3;
        var window = Open<DeepSeaWindow>();
        game.Game.Step(30);
        game.Game.Sleep(TimeSpan.FromDays(8));
        game.Game.Tap(window.Visible<Button>().Single(static button => button.Image == "ui/close"));
        Assert.DoesNotContain(window.Visible<Button>(), static button => button.Image == "ui/close");
        Tap(window, "Claim");
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
    }

    [Theory]
    [InlineData(3)]
    [InlineData(30)]
    public void A_lost_level_sinks_it_all(int won)
    {
        Dive(won);
        var (stakes, hammers) = (Managers.All<IHasStakes>().SelectMany(static manager => manager.GetStakes()).Count(), inventory.hammerNum.Value);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal((won == 3 ? 3 : 7, false, 0, hammers), (stakes, Sea.IsValid, Sea.Progress, inventory.hammerNum));
        Assert.Empty(game.Visit());
    }

    [Fact]
    public void At_the_bottom_only_the_treasure_leads_out()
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
    public void Who_has_come_further_finds_more_also_when_he_comes_further_while_it_dives(int level, int coins, int rockets, int hammers, int wheels, int minutes)
    {
        game.Reach(level);
        Dive(won: 30);
        game.Reach(level + 1);
        var treasure = Sea.GetAccumulatedPrize(Sea.Progress);
        Assert.Equal((coins, rockets, hammers, wheels, minutes), (treasure.gold, treasure.preProp1, treasure.gameProp1, treasure.gameProp3, treasure.infiniteMinutesAdded));
    }

    // ---- how a dive begins

    [Fact]
    public void One_dive_a_day_is_free_and_after_its_date_there_is_none_however_the_clock_is_set()
    {
        Dive(won: 0);
        PlayerDataManager.Instance.LoseLevel();
        ComeToMap("2023-09-10 20:00");
        Assert.Equal((true, false), (Sea.CanStart, Sea.StartFree()));
        game.Game.Sleep(TimeSpan.FromHours(12));             // the game stays open over midnight
        MapUpkeep.BeginDay();
        Assert.True(Sea.StartFree());

        ComeToMap("2023-09-18 00:00");                       // nothing was found: it ends
        Assert.False(Sea.IsValid);
        ComeToMap("2023-09-12 12:00");
        Assert.False(Sea.CanStart);
    }

    [Theory]
    [InlineData(200, 0, "DeepSeaWindow")]
    [InlineData(199, 199, "DeepSeaStartWindow ShopWindow")]
    public void Another_one_costs_coins(int coins, int left, string windows)
    {
        ComeToMap();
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
    public void While_a_pack_calls_for_events_the_map_invites_to_the_free_dive()
    {
        Assert.Equal(["DeepSeaStartWindow"], game.Visit());
        Assert.True(Sea.StartFree());
        Assert.Equal(["DeepSeaWindow"], game.Visit());       // it begins before the player's eyes
        Assert.Empty(game.Visit());
    }
}
