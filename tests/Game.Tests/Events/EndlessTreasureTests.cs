namespace Cubegrove.Game.Tests.Events;

public sealed class EndlessTreasureTests : IDisposable
{
    const int Level = 40;

    readonly MapGame game = new(Level, now: "2023-09-12 12:00", opener: nameof(EndlessTreasureProManager));       // a Tuesday
    readonly EndlessTreasureProManager treasure = EndlessTreasureProManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public void Dispose() => game.Dispose();

    static void ComeToMap() => MapUpkeep.Run(MapUpkeep.Table);

    void Take(int gifts)
    {
        for (var i = 0; i < gifts; i++) Assert.True(treasure.ClaimCurrentStage());
    }

    (int Coins, int Bombs, int Hammers) Owned => (inventory.gold, inventory.randomPosBomb, inventory.hammerNum);

    EndlessTreasureProWindow Open()
    {
        return game.Game.Open<EndlessTreasureProWindow>(steps: 30);
    }

    /// <summary>The one that can be taken now.</summary>
    static TextButton[] Ready(EndlessTreasureProWindow window) => [.. window.Visible<TextButton>().Where(static button => !button.IsNumb)];

    // ---- its week

    [Theory]
    [InlineData("2023-09-11 07:59:59", null)]                // a Monday
    [InlineData("2023-09-11 08:00:00", "2023-09-18 07:59:00")]
    [InlineData("2023-09-13 12:30:10", "2023-09-18 07:59:10")]
    [InlineData("2023-09-17 23:00:00", "2023-09-18 07:59:00")]
    public void It_runs_until_Monday_morning(string now, string? end)
    {
        game.Game.Travel(hours: 10);                         // it is the same for all players
        game.Game.Sleep(At(now) - Clock.UtcNow);
        ComeToMap();
        Assert.Equal(end == null ? (false, null) : (true, At(end)), (treasure.IsValid, treasure.IsValid ? treasure.EndTime : (DateTime?)null));
    }

    static DateTime At(string time) => DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);

    [Fact]
    public void It_opens_once_by_itself_and_stands_on_the_home_screen_until_all_is_taken()
    {
        Assert.Equal(["EndlessTreasureProWindow"], game.Visit());
        Assert.Empty(game.Visit());
        var entry = HomeEntry.Of(treasure)!;
        game.Game.Tap(entry);
        Assert.True(MapGame.IsOpen<EndlessTreasureProWindow>());
        game.Game.Sleep(treasure.EndTime.AddHours(-24.5) - Clock.UtcNow);
        game.Game.Step(61);
        Assert.Equal("1d 0h", entry.Visible<Text>().First().Value);

        game.Game.Running.Store.Set("zvq_KeyProgress_EndlessTreasureProManager", 28);
        Assert.Equal(5, treasure.CountClaimableFreeStages());
        Take(5);
        game.Game.Step(61);
        Assert.False(entry.Shown || treasure.ClaimCurrentStage());

        game.Game.Sleep(TimeSpan.FromDays(6));
        ComeToMap();
        Assert.Equal((0, 3), (treasure.Progress, treasure.CountClaimableFreeStages()));
    }

    // ---- taking

    [Fact]
    public void A_gift_is_taken_by_a_tap_and_the_next_one_once_the_row_has_moved_up()
    {
        ComeToMap();
        var window = Open();
        var (coins, _, hammers) = Owned;
        var first = Ready(window).Single();
        game.Game.Tap(first);
        game.Game.Tap(first);                                // in haste
        Assert.Empty(Ready(window));
        Assert.Equal((1, hammers + 1), (treasure.Progress, inventory.hammerNum));

        game.Game.Step(130);
        game.Game.Tap(Ready(window).Single());
        Assert.Equal((2, coins + 10), (treasure.Progress, inventory.gold));

        window.OnEscape();                                   // in the middle of it
        game.Game.Step(30);
        game.Game.Tap(Ready(Open()).Single());
        Assert.Equal(3, treasure.Progress);
    }

    [Fact]
    public void When_the_time_is_up_nothing_more_is_given_or_sold()
    {
        ComeToMap();
        var window = Open();
        var owned = Owned;
        game.Game.Sleep(TimeSpan.FromDays(7));
        game.Game.Tap(Ready(window).Single());
        Assert.Equal((0, owned), (treasure.Progress, Owned));
        Assert.True(MapGame.IsOpen<SimpleInfoTipWindow>());
    }

    // ---- buying

    /// <summary>The fourth gift costs 2.99.</summary>
    void OrderFourth()
    {
        ComeToMap();
        Take(3);
        game.Game.Tap(Ready(Open()).Single());
    }

    [Theory]
    [InlineData(0, 4, 2.99f)]
    [InlineData(7, 0, 2.99f)]                                // by then there is a new row, which doesn't move
    public void What_was_paid_comes_once_however_late_the_store_answers(int days, int progress, float paid)
    {
        OrderFourth();
        var (coins, bombs, hammers) = Owned;
        game.Screen.Clear();
        game.Game.Sleep(TimeSpan.FromDays(days));
        ComeToMap();
        game.Game.Device.Store.Open.Pay();
        game.Game.Step(5);

        Assert.Equal((coins + 300, bombs + 1, hammers + 1), Owned);
        Assert.Equal((progress, paid), (treasure.Progress, treasure.PayCashNum));
        game.Game.Device.Store.Answer(IapProductCatalog.Instance.GetCommodity(Products.FirstTreasure)!);
        game.Game.Step(5);
        Assert.Equal((coins + 300, progress), (inventory.gold, treasure.Progress));
    }

    [Fact]
    public void Before_the_players_eyes_the_row_moves_on_when_he_has_paid_and_stays_when_he_has_not()
    {
        OrderFourth();
        var window = PanelHelper.GetPanel<EndlessTreasureProWindow>()!;
        var owned = Owned;
        game.Game.Device.Store.Open.Cancel();
        game.Game.Step(5);
        Assert.Equal((3, owned), (treasure.Progress, Owned));
        PanelHelper.HidePanel<PurchaseResultWindow>();
        game.Game.Step(30);

        game.Game.Tap(Ready(window).Single());
        game.Game.Device.Store.Open.Pay();
        game.Game.Step(130);
        Assert.Equal(["EndlessTreasureProWindow"], game.Game.Windows);
        Assert.Equal("Free", Ready(window).Single().Caption.Value);
    }
}
