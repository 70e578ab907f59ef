using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class CoinTests : FlowTests
{
    readonly List<int> shown = [];

    sealed class Counter : Node, ICoinTarget { public Node CoinIcon => this; }

    public CoinTests()
    {
        game.Screen.Add(new PanelHelper());
        PlayerDataManager.Instance.mAc_RefreshGold += shown.Add;
    }

    [Fact]
    public void The_coin_counter_rises_with_each_arriving_coin()
    {
        inventory.SetGold(150);
        var window = Open<PropCollectWindow>();
        var done = 0;
        window.FlyCoins(default, 1, 100, 150, () => done++);
        Wait(1.4f);
        Assert.Equal([106, 112, 118, 124, 130, 136, 142], shown);
        Assert.Equal(0, done);

        Wait(.1f);
        Assert.Equal((150, 1), (shown[^1], done));
    }

    [Fact]
    public void A_second_coin_animation_waits_for_the_first()
    {
        inventory.SetGold(200);
        var window = Open<PropCollectWindow>();
        var done = new List<string>();
        window.FlyCoins(default, 8, 100, 150, () => done.Add("first"));
        Wait(.5f);
        window.FlyCoins(default, 8, 150, 200, () => done.Add("second"));
        Wait(4);

        Assert.Equal(["first", "second"], done);
        Assert.Equal(200, shown[^1]);
    }

    static PrizeShowItem Coins(int count) => new(0, PrizeKind.gold, count, "zvq_shopItem_Coin", $"{count}");

    [Fact]
    public void Reward_lists_are_shown_one_after_another()
    {
        var closed = new List<string>();
        MultiItemGetWindow.Open([Coins(50)], 100, () => closed.Add("first"));
        MultiItemGetWindow.Open([Coins(7), new(0, PrizeKind.live, 0, "zvq_heart_Infinite", "∞")], 100, () => closed.Add("second"));
        var window = PanelHelper.GetPanel<MultiItemGetWindow>()!;
        Wait(1);
        Assert.Contains("×50", Texts(window));

        for (var click = 0; click < 2; click++) game.Tap(game.Screen);           // a double click doesn't skip the next list
        Assert.Equal(["first"], closed);
        Wait(1);
        Assert.Contains("×7", Texts(window));
        game.Tap(game.Screen);
        game.Step();

        Assert.Equal(["first", "second"], closed);
        Assert.False(window.Active);
    }

    [Fact]
    public void Won_coins_fly_to_the_coin_counter_only_if_it_is_visible()
    {
        game.Screen.Add(new Counter());
        Open<PropCollectWindow>();
        inventory.SetGold(150);
        var closed = 0;
        MultiItemGetWindow.Open([Coins(50), new(0, PrizeKind.prop_hammer, 1, "zvq_shopItem_Hammer", "1")], 100, () => closed++);
        game.Step();
        game.Tap(game.Screen);

        Wait(1.6f);
        Assert.Equal((0, 9), (closed, shown.Count));
        Wait(.1f);
        Assert.Equal(1, closed);
        Assert.Equal([105, 110, 115, 120, 125, 130, 135, 140, 145, 150], shown);

        shown.Clear();
        Open<LuckDrawWindow>();                              // covers the counter
        MultiItemGetWindow.Open([Coins(50)], 100, () => closed++);
        game.Step();
        game.Tap(game.Screen);
        Assert.Equal(2, closed);
        Assert.Equal([150], shown);
    }

    [Fact]
    public void Bought_lives_are_added_even_above_the_maximum()
    {
        (inventory.live.Value, inventory.gold.Value) = (2, 250);
        var window = Open<BuyLiveWindow>();
        Assert.Contains("Lives +5", Texts(window));
        game.Tap(window.Visible<CoinButton>().Single());

        Assert.Equal((150, 7), (inventory.gold, inventory.live));
        Assert.Contains("You have all your lives.", Texts(window));
        Assert.DoesNotContain("Lives +5", Texts(window));
    }

    [Theory]
    [InlineData(18, false, "Teams open at level 20")]
    [InlineData(19, false, "Teammates give each other lives. Join a team!")]
    [InlineData(19, true, "You have no free lives. Ask your team!")]
    public void Players_without_lives_learn_who_can_give_them_some(int levelsWon, bool hasTeam, string tip)
    {
        Progress.UpdateLevelStars(levelsWon - 1, 3);
        if (hasTeam) VantrelHelper.Instance.SetTeam("1", "1", "Honeybees");
        inventory.live.Value = 0;
        Tap(Open<BuyLiveWindow>(), "UseFreeLives");
        Assert.Equal([tip], Texts(PanelHelper.GetPanel<SimpleInfoTipWindow>()!));
    }

    [Fact]
    public void A_video_gives_a_life_five_times_a_day()
    {
        Progress.UpdateLevelStars(9, 3);
        var window = Open<BuyLiveWindow>();
        for (var videos = 0; videos < 5; videos++)
        {
            inventory.live.Value = 0;
            Wait(1.1f);
            Tap(window, "Free");
            WatchVideo();
            Assert.Equal(1, inventory.live);
        }
        Wait(1.1f);
        Assert.DoesNotContain("Free", Texts(window));
    }
}
