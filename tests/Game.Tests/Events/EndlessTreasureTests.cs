namespace Cubegrove.Game.Tests.Events;

public sealed class EndlessTreasureTests : IDisposable
{
    const int Level = 40;

    readonly MapGame game = new(Level, now: "2023-09-12 12:00", opener: nameof(EndlessTreasureProManager));       // a Tuesday
    readonly EndlessTreasureProManager treasure = EndlessTreasureProManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public void Dispose() => game.Dispose();

    static void VisitMap() => MapUpkeep.Run(MapUpkeep.Table);

    void Take(int gifts)
    {
        for (var i = 0; i < gifts; i++) Assert.True(treasure.ClaimCurrentStage());
    }

    (int Coins, int Bombs, int Hammers) Owned => (inventory.gold, inventory.randomPosBomb, inventory.hammerNum);

    EndlessTreasureProWindow Open() => game.Game.Open<EndlessTreasureProWindow>(steps: 30);

    /// <summary>Buttons of the gifts that can be claimed now.</summary>
    static TextButton[] Ready(EndlessTreasureProWindow window) =>
        [.. window.Visible<TextButton>().Where(static button => !button.IgnoresTaps)];

    // ---- weekly period

    [Theory]
    [InlineData("2023-09-11 07:59:59", null)]                // a Monday
    [InlineData("2023-09-11 08:00:00", "2023-09-18 07:59:00")]
    [InlineData("2023-09-13 12:30:10", "2023-09-18 07:59:10")]
    [InlineData("2023-09-17 23:00:00", "2023-09-18 07:59:00")]
    public void The_treasure_runs_from_Monday_to_Monday_morning(string now, string? end)
    {
        game.Game.SetClock(now);
        game.Game.SetTimeZone(hours: 10);                    // local time must not matter
        VisitMap();
        Assert.Equal(
            end == null ? (false, null) : (true, At(end)),
            (treasure.IsValid, treasure.IsValid ? treasure.EndTime : (DateTime?)null));
    }

    static DateTime At(string time) => DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);

    [Fact]
    public void The_window_opens_once_by_itself_and_the_home_entry_stays_until_all_gifts_are_taken()
    {
        Assert.Equal(["EndlessTreasureProWindow"], game.Visit());
        Assert.Empty(game.Visit());
        var entry = HomeEntry.Of(treasure)!;
        game.Game.Tap(entry);
        Assert.True(MapGame.IsOpen<EndlessTreasureProWindow>());
        game.Game.SetClock(treasure.EndTime.AddHours(-24.5));
        game.Game.Step(61);
        Assert.Equal("1d 0h", entry.Visible<Text>().First().Value);

        game.Game.Running.Store.Set("zvq_KeyProgress_EndlessTreasureProManager", 28);
        Assert.Equal(5, treasure.CountClaimableFreeStages());
        Take(5);
        game.Game.Step(61);
        Assert.False(entry.Shown || treasure.ClaimCurrentStage());

        game.Game.MoveClock(TimeSpan.FromDays(6));
        VisitMap();
        Assert.Equal((0, 3), (treasure.Progress, treasure.CountClaimableFreeStages()));
    }

    // ---- claiming gifts

    [Fact]
    public void The_next_gift_can_be_claimed_after_the_row_has_moved_up()
    {
        VisitMap();
        var window = Open();
        var (coins, _, hammers) = Owned;
        var first = Ready(window).Single();
        game.Game.Tap(first);
        game.Game.Tap(first);                                // a second, hasty tap
        Assert.Empty(Ready(window));
        Assert.Equal((1, hammers + 1), (treasure.Progress, inventory.hammerNum));

        game.Game.Step(130);
        game.Game.Tap(Ready(window).Single());
        Assert.Equal((2, coins + 10), (treasure.Progress, inventory.gold));

        window.OnEscape();                                   // while the row moves
        game.Game.Step(30);
        game.Game.Tap(Ready(Open()).Single());
        Assert.Equal(3, treasure.Progress);
    }

    [Fact]
    public void Nothing_can_be_claimed_or_bought_after_the_end()
    {
        VisitMap();
        var window = Open();
        var owned = Owned;
        game.Game.MoveClock(TimeSpan.FromDays(7));
        game.Game.Tap(Ready(window).Single());
        Assert.Equal((0, owned), (treasure.Progress, Owned));
        Assert.True(MapGame.IsOpen<SimpleInfoTipWindow>());
    }

    // ---- buying gifts

    /// <summary>Orders the fourth gift, which costs 2.99.</summary>
    void OrderFourth()
    {
        VisitMap();
        Take(3);
        game.Game.Tap(Ready(Open()).Single());
    }

    [Theory]
    [InlineData(0, 4, 2.99f)]
    [InlineData(7, 0, 2.99f)]                                // a new week with a new row, which must not advance
    public void A_purchase_is_delivered_exactly_once_even_if_it_is_completed_in_the_next_week(int days, int progress, float paid)
    {
        OrderFourth();
        var (coins, bombs, hammers) = Owned;
        game.Screen.Clear();
        game.Game.MoveClock(TimeSpan.FromDays(days));
        VisitMap();
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);

        Assert.Equal((coins + 300, bombs + 1, hammers + 1), Owned);
        Assert.Equal((progress, paid), (treasure.Progress, treasure.PayCashNum));
        game.Game.Device.Store.Deliver(IapProductCatalog.Instance.GetCommodity(Products.FirstTreasure)!);
        game.Game.Step(5);
        Assert.Equal((coins + 300, progress), (inventory.gold, treasure.Progress));
    }

    [Fact]
    public void The_row_advances_after_a_purchase_and_stays_after_a_cancelled_one()
    {
        OrderFourth();
        var window = PanelHelper.GetPanel<EndlessTreasureProWindow>()!;
        var owned = Owned;
        game.Game.Device.Store.Sheet.Cancel();
        game.Game.Step(5);
        Assert.Equal((3, owned), (treasure.Progress, Owned));
        PanelHelper.HidePanel<PurchaseResultWindow>();
        game.Game.Step(30);

        game.Game.Tap(Ready(window).Single());
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(130);
        Assert.Equal(["EndlessTreasureProWindow"], game.Game.Windows);
        Assert.Equal("Free", Ready(window).Single().Caption.Value);
    }
}
