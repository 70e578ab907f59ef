namespace Cubegrove.Game.Tests.Rewards;

public sealed class TreasureChestTests : FlowTests
{
    /// <summary>Coin counter to which the coins fly.</summary>
    sealed class Counter : Node, ICoinTarget { public Node CoinIcon => this; }

    int closed;

    public TreasureChestTests()
    {
        game.Screen.Add(new PanelHelper(), new Counter());
        Open<PropCollectWindow>();
    }

    static GoldLevelSchedule Schedule => GoldLevelSchedule.Instance;
    static bool IsDue => ((IMapPopUpSource)Schedule).PopUps.Single().IsDue();

    /// <summary>Opens the window and the chest, and waits until the prizes can be claimed.</summary>
    TreasureChestWindow OpenChest(ChestKind kind = ChestKind.progressPrize)
    {
        var window = Open<TreasureChestWindow>();
        window.Setup(kind);
        window.SetOnClosed(() => closed++);
        Wait(1.5f);
        Tap(window, "Open");
        Wait(3.8f);
        return window;
    }

    static string[] Cards(TreasureChestWindow window) =>
        [.. window.Visible<TreasureChestElement>().Select(static card => card.Visible<Text>().Last().Value)];

    int CardCoins(TreasureChestWindow window) => int.Parse(Cards(window)[0]);
    int Boosters => inventory.randomPosRocket + inventory.randomPosBomb + inventory.randomPosBall;

    [Fact]
    public void Chests_give_their_contents_before_they_show_them_and_a_video_brings_a_second_one()
    {
        Progress.UpdateLevelStars(8, 3);
        Assert.True(IsDue);
        var (coins, boosters) = (inventory.gold.Value, Boosters);
        var window = OpenChest();
        var first = CardCoins(window);
        Assert.Contains(first, (int[])[5, 10, 15]);
        Assert.Equal([$"{first}", "1", "30m"], Cards(window));
        // the player already has what he sees, and can't open the same chest again if the program ends now
        Assert.Equal((coins + first, boosters + 1, 9), (inventory.gold, Boosters, inventory.hasGetProgressPrize.Value));
        Assert.Equal(30, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.False(IsDue);

        Tap(window, "OnceMore");
        WatchVideo();
        var after = inventory.gold.Value;
        Assert.Equal(boosters + 2, Boosters);

        Wait(4);
        var second = CardCoins(window);
        Assert.Equal([$"{second}", "1"], Cards(window));
        Assert.DoesNotContain("Once more", Texts(window));
        var shown = new List<int>();
        PlayerDataManager.Instance.mAc_RefreshGold += shown.Add;
        Tap(window, "Claim");
        Assert.Equal((coins + first + second, after), (after, inventory.gold));
        Wait(1);
        Assert.Equal((false, 0), (window.Active, closed));
        Wait(2);
        Assert.Equal((1, coins + first + second), (closed, shown[^1]));
        Assert.InRange(shown[0], coins, coins + first - 1);                  // counts up from what the player had before both chests

        Assert.Equal((9, 29), (inventory.hasGetProgressPrize, Schedule.GetNextGoldLevel()));
    }

    [Fact]
    public void A_video_that_ends_after_the_claim_gives_nothing_twice()
    {
        var window = OpenChest();
        Tap(window, "OnceMore");
        game.Device.HoldsMessages = true;                    // the game doesn't know yet that the video has ended
        game.Device.Ads.Sheet.Finish();
        Tap(window, "Claim");
        var coins = inventory.gold.Value;
        game.Device.HoldsMessages = false;
        Wait(3);
        Assert.Equal((coins, 1, false), (inventory.gold.Value, closed, window.Active));
    }

    [Theory]
    [InlineData(2, 30, 7, 10)]                               // a player with few lives gets five more instead of a booster
    [InlineData(4, 10, 4, 0)]
    public void A_star_chest_costs_stars_and_gives_lives_to_players_with_few(int lives, int stars, int livesAfter, int starsAfter)
    {
        (inventory.live.Value, inventory.collectStarNum.Value) = (lives, stars);
        var boosters = Boosters;
        var window = OpenChest(ChestKind.starPrize);
        Tap(window, "Claim");
        Assert.Equal((livesAfter, starsAfter), (inventory.live.Value, inventory.collectStarNum.Value));
        Assert.Equal(lives == livesAfter ? 1 : 0, Boosters - boosters);
    }
}
