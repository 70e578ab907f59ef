using Cubegrove.Game.Rankings;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.Events;

public sealed class PassTests : IDisposable
{
    const int Level = 20;

    readonly MapGame game = new(Level, now: "2023-12-10 12:00", opener: nameof(PassManager));
    readonly PassManager pass = PassManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public void Dispose() => game.Dispose();

    static void VisitMap() => MapUpkeep.Run(MapUpkeep.Table);

    void Begin(int tickets = 0)
    {
        VisitMap();
        pass.TryBeginGuide();
        pass.AddStars(tickets);
        pass.SyncStage();
    }

    void Buy()
    {
        GameInterfaceManager.Instance.BuyProduct(Products.GoldenPass);
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);
    }

    PassWindow Open() => game.Game.Open<PassWindow>(steps: 60);

    void Close<T>() where T : WindowBase
    {
        PanelHelper.GetPanel<T>()!.OnEscape();
        game.Game.Step(30);
    }

    static TextButton[] Claims(PassWindow window) =>
        [.. window.Visible<TextButton>().Where(static button => button.Caption.Value == "Claim")];

    static int PlayerStage(PassWindow window) => window.Visible<PassElement>().Single(static row => row.Visible<Portrait>().Any()).Stage;

    // ---- tickets

    [Theory]
    [InlineData(0, 1, 0, 1, 1)]                              // the first prize is free from the start
    [InlineData(1, 2, 0, 2, 2)]
    [InlineData(464, 30, 29, 30, 30)]
    [InlineData(465, 31, 0, 10, 31)]
    [InlineData(1474, 131, 9, 10, 31)]
    public void Each_stage_needs_one_more_ticket_than_the_one_before_and_each_bonus_stage_ten(
        int tickets, int stage, int progress, int target, int claimable)
    {
        Begin(tickets);
        Assert.Equal(new(stage, progress, target), PassStage.At(tickets));
        Assert.Equal(claimable, pass.CountClaimable());
        Assert.False(pass.CanClaim(pass.Free, claimable));   // the prize of the next stage
    }

    [Fact]
    public void The_pass_starts_at_its_level_ends_with_the_month_and_takes_tickets_until_the_bank_is_full()
    {
        game.Reach(Level - 1);
        Begin(5);
        Assert.False(pass.IsValid);
        Assert.Equal(0, pass.CountClaimable());

        game.Reach(Level);
        Begin(1463);
        Assert.Equal(new DateTime(2024, 1, 1), pass.EndTime);
        ITokenReceiver receiver = pass;
        Assert.True(receiver.IsOpen);
        receiver.AddTokens(5);
        Assert.Equal((1465, false), (pass.StarNum, receiver.IsOpen));
    }

    [Fact]
    public void A_bought_pass_stays_open_if_a_server_raises_its_first_level()
    {
        Begin(tickets: 3);
        Buy();
        var claimable = pass.CountClaimable();
        OnlineParamDebugManager.Instance.SaveOverride(ConfigTableId.misc_config, """{"travel_pass":4000}""");

        Assert.Equal(claimable, pass.CountClaimable());
        Assert.True(pass.GetRemainingSeconds() > 0);
        game.Game.SetClock("2024-01-03");
        VisitMap();                                          // the prizes keep the season until they are paid
        Assert.True(pass.HasBuy);
    }

    // ---- end of a season

    [Fact]
    public void At_the_end_of_a_season_all_reached_prizes_are_paid_and_a_new_season_begins()
    {
        Begin(1000);
        Buy();
        var (coins, hammers, wheels) = (inventory.gold.Value, inventory.hammerNum.Value, inventory.ferrisWheelNum.Value);
        game.Game.SetClock("2024-01-03");
        VisitMap();                                          // unclaimed prizes keep the old season

        var window = Open();
        Assert.Equal((coins + 330 + 530, hammers + 15, wheels + 16), (inventory.gold, inventory.hammerNum, inventory.ferrisWheelNum));
        Assert.Empty(Claims(window));
        Close<MultiItemGetWindow>();
        Assert.Single(Claims(window));                       // the first prize of the new season
        Close<PassWindow>();

        Assert.Equal((true, 0, 0, false), (pass.IsValid, pass.StarNum, pass.ShownStarNum, pass.HasBuy));
        Assert.Equal(new DateTime(2024, 2, 1), pass.EndTime);
        Assert.Equal((5, 1), (PlayerDataManager.GetMaxLives(), pass.CountClaimable()));
    }

    [Fact]
    public void A_season_that_ends_while_its_window_is_open_pays_its_prizes_and_makes_way_for_the_next_one()
    {
        Begin(tickets: 5);
        var window = Open();
        var unclaimed = pass.CountClaimable();
        game.Game.SetClock("2024-01-03");
        game.Game.Step(60);
        Assert.Equal((3, true), (unclaimed, MapGame.IsOpen<MultiItemGetWindow>()));
        Close<MultiItemGetWindow>();
        game.Game.Step(60);
        Assert.Equal((true, 0, 1), (pass.IsRunning, pass.StarNum, Claims(window).Length));
    }

    /// <summary>Without the golden pass the bank pays nothing and doesn't delay the next season.</summary>
    [Theory]
    [InlineData(474, true, 0)]
    [InlineData(475, true, 10)]
    [InlineData(1465, true, 1000)]
    [InlineData(1465, false, 0)]
    public void The_bank_pays_complete_stages_only_with_the_golden_pass(int tickets, bool isGolden, int coins)
    {
        Begin(tickets);
        if (isGolden) pass.BuyGoldenPass();
        pass.ClaimAll();
        pass.AddStars(tickets - pass.StarNum);
        var before = inventory.gold.Value;

        Assert.Equal(coins > 0, pass.CanClaimPrize);
        Assert.Equal(Goods.Of(coins: coins), pass.ClaimAll());
        Assert.Equal((before + coins, false), (inventory.gold, pass.CanClaimPrize));
    }

    // ---- golden pass

    [Fact]
    public void The_golden_pass_raises_the_limit_of_lives_to_eight_and_gives_a_golden_frame()
    {
        game.Game.Running.IsInsideEditor = true;             // logs the requests to the servers
        Begin();
        var window = Open();
        Assert.Single(Claims(window));
        PanelHelper.ShowPanel<PassBuyWindow>();
        game.Game.Step(30);
        game.Game.Tap(PanelHelper.GetPanel<PassBuyWindow>()!.Visible<TextButton>().Single());
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);

        Assert.Equal((false, true), (MapGame.IsOpen<PassBuyWindow>(), MapGame.IsOpen<PurchaseResultWindow>()));
        Assert.True(new Ranked(0, new("", new(), IsMe: true), 0).HasGoldFrame);
        Assert.Single(game.Game.Lines, static line => line.Contains("GoldPortrait"));

        Close<PurchaseResultWindow>();
        Assert.Equal(2, Claims(window).Length);
        Close<PassWindow>();
        Open();
        Assert.Equal(8, PlayerDataManager.GetMaxLives());
    }

    [Fact]
    public void The_last_golden_box_lists_its_content_like_the_reward_pop_up() =>
        Assert.Equal(["×100", "×5", "60m", "60m", "60m", "60m"], pass.ListPrizes(pass.Golden, 30).Select(static prize => prize.Count));

    /// <summary>The store may answer after the end of the season.</summary>
    [Fact]
    public void A_purchase_completed_after_the_season_counts_for_the_next_one()
    {
        Begin();
        pass.ClaimAll();
        GameInterfaceManager.Instance.BuyProduct(Products.GoldenPass);
        game.Game.SetClock("2024-01-01");
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);
        Assert.False(pass.HasBuy);

        VisitMap();
        Assert.True(pass.HasBuy);
        game.Game.SetClock("2024-02-02");
        pass.ClaimAll();
        VisitMap();
        Assert.False(pass.HasBuy);
    }

    /// <summary>A computer with an empty battery starts with an old date, until it asks a server for the time.</summary>
    [Fact]
    public void The_golden_pass_is_kept_if_the_clock_is_wrong_for_a_while()
    {
        Begin();
        pass.BuyGoldenPass();
        foreach (var (day, hasPass) in ((string, bool)[])[("2019-01-01", false), ("2023-12-12", true), ("2024-01-02", false)])
        {
            game.Game.SetClock(day);
            pass.ClaimAll();
            VisitMap();
            Assert.Equal(hasPass, pass.HasBuy);
        }
    }

    // ---- pass window

    [Fact]
    public void The_window_animates_new_progress_and_then_offers_the_prizes()
    {
        Begin();
        pass.AddStars(7);
        var window = Open();
        Assert.Single(Claims(window));
        game.Game.Step(60 * 12);
        Assert.Equal(4, PlayerStage(window));
        Assert.Equal((4, 2), (pass.CountClaimable(), Claims(window).Length));        // the others are scrolled out of view

        var rockets = inventory.randomPosRocket.Value;
        var first = Claims(window).MinBy(static button => button.OnStage.Y)!;
        game.Game.Tap(first);
        game.Game.Tap(first);
        Assert.Equal((rockets + 1, 3), (inventory.randomPosRocket, pass.CountClaimable()));
        Assert.Empty(window.Visible<Bubble>());              // no explanation that the prize is already taken
    }

    [Fact]
    public void After_the_last_stage_tickets_become_coins_in_the_bank()
    {
        Begin(464);
        pass.AddStars(11);
        var window = Open();
        Assert.DoesNotContain(window.Visible<Text>(), static text => text.Value == "10/1,000");
        game.Game.Step(60 * 12);
        Assert.Equal(31, PlayerStage(window));
        Assert.Contains(window.Visible<Text>(), static text => text.Value == "10/1,000");
    }

    /// <summary>The guide darkens the screen. It must not do that before the window is visible.</summary>
    [Fact]
    public void The_guide_appears_together_with_the_window()
    {
        VisitMap();
        var guide = game.Game.Open<PassWindow>().Visible<GuideHand>().Single().Parent!;
        Assert.InRange(guide.Alpha, 0, .2f);
        game.Game.Step(30);
        Assert.Equal(1, guide.Alpha);
    }

    [Fact]
    public void The_guide_stays_open_until_the_first_prize_is_claimed()
    {
        VisitMap();
        pass.AddStars(40);
        pass.SyncStage();
        var window = Open();
        window.OnEscape();
        game.Game.Step(30);
        Assert.True(window.Shown);

        var bombs = inventory.randomPosBomb.Value;
        game.Game.Tap(Claims(window)[^1]);
        Assert.Equal(bombs + 1, inventory.randomPosBomb);
        Close<PassWindow>();
        Assert.False(window.Shown);
    }

    [Fact]
    public void The_window_opens_on_the_map_only_after_new_progress()
    {
        Assert.Equal(["PassWindow"], game.Visit());          // the first season is explained
        Assert.Empty(game.Visit());
        pass.AddStars(1);
        Assert.Equal(["PassWindow"], game.Visit());
        Assert.Empty(game.Visit());
    }
}
