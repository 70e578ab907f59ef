namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class MovesUseOutTests : FlowTests
{
    /// <summary>Opens the offer of more moves.</summary>
    /// <param name="number">1 for the first offer in this level, 2 for the second, and so on.</param>
    MovesUseOutWindow Offer(int number = 1, float wait = 1)
    {
        (game.Status.movesUsed, game.Status.reliveCount, game.Status.endWindowShown) = (20, number, true);
        var window = Open<MovesUseOutWindow>();
        Wait(wait);
        return window;
    }

    [Fact]
    public void A_video_gives_the_moves_named_on_the_button()
    {
        StartLevel(30);
        AddMovesManager.Instance.LoadRemoteLimits();
        var display = Open<GameWindow>();
        display.RequestCharacterReaction(CharacterReaction.sad);
        var board = game.BoardText;
        var window = Offer();

        Assert.Contains("Moves +4", Texts(window));
        game.Tap(window.Visible<TextButton>().Single());
        WatchVideo();

        Assert.Equal((24, true), (game.Status.movesLimit, game.Status.relivedByVideo));
        Assert.StartsWith("idle", display.All<Actor>().Single().Figure.CurrentAnimation);
        Wait(1.1f);
        Assert.Equal((false, false, board), (window.Active, game.Status.endWindowShown, game.BoardText));
        Assert.DoesNotContain("Moves +4", Texts(Offer(2)));
    }

    [Theory]
    [InlineData(1, 100, 0)]
    [InlineData(2, 200, 1)]
    [InlineData(3, 300, 2)]
    [InlineData(6, 600, 3)]
    public void Each_further_offer_costs_more_and_adds_more_special_pieces(int number, int price, int pieces)
    {
        StartLevel(30, "r b g y r b g y\ny g b r y g b r\nr b g y r b g y", more: "drops: r 1, ro 100");
        inventory.SetGold(2 * price);
        var window = Offer(number);

        var button = window.Visible<CoinButton>().Single().OnStage;
        game.Screen.Pointer.Down(button);                    // after a lag, both clicks of a double click arrive in the same step
        game.Screen.Pointer.Up(button);
        Tap(window, "PlayOn");
        Tap(window, "PlayOn");
        Wait(3);

        Assert.Equal((price, 25, pieces), (inventory.gold, game.Status.movesLimit, Specials));
        Assert.All(
            game.Board.FindPiecesOfType(EItemType.colorBall, includeMoving: true, includeCovered: true, includeChained: true),
            static ball => Assert.Equal(EColorType.red, ball.color));      // a ball without a colour would clear nothing
    }

    [Fact]
    public void The_board_waits_for_all_bought_special_pieces_even_if_it_was_shuffled()
    {
        StartLevel(30, "r r b g b g b g", moves: 1, more: "drops: ba 1");
        inventory.SetGold(1000);
        (game.Status.runState, game.Status.reliveCount) = (GameRunState.running, 3);
        game.Tap(0, 0);
        game.StepUntil(() => game.Status.endWindowShown);
        Wait(.5f);
        Tap(PanelHelper.GetPanel<MovesUseOutWindow>()!, "PlayOn");
        game.StepUntil(() => !game.Status.endWindowShown);
        for (var x = 0; x < 8; x++) game.Tap(x, 0);
        Wait(2);
        Assert.Equal((1, 3), (game.Status.movesUsed, Specials));
    }

    [Fact]
    public void A_player_without_enough_coins_can_buy_some_and_continue()
    {
        StartLevel(30);
        inventory.SetGold(10);
        var window = Offer();

        Tap(window, "PlayOn");
        Wait(1);
        game.Tap(PanelHelper.GetPanel<ShopWindow>()!.Visible<ShopRow>().First().Visible<TextButton>().Single());
        game.Device.Store.Sheet.Pay();
        Wait(1);
        PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
        Wait(3);
        PanelHelper.GetPanel<ShopWindow>()!.OnEscape();
        Wait(1);
        Tap(window, "PlayOn");

        Assert.Equal((110, 25), (inventory.gold, game.Status.movesLimit));
    }

    [Fact]
    public void A_player_who_buys_unlimited_lives_is_no_longer_warned_of_losing_one()
    {
        StartLevel(30);
        var window = Offer();
        Assert.Contains("If you stop now, you lose a life.", Texts(window));

        PlayerDataManager.Instance.OnPurchaseSuccess(Products.LastPack);
        Wait(1);
        Assert.Contains("Your lives are unlimited now, so you lose none.", Texts(window));
    }

    [Fact]
    public void Moves_delivered_too_late_are_kept_for_the_next_offer()
    {
        StartLevel(30);
        for (var times = 0; times < 2; times++) PlayerDataManager.Instance.OnPurchaseSuccess(Products.ExtraMoves);
        game.Step();
        Assert.Equal(20, game.Status.movesLimit);

        Offer();
        Assert.Equal((30, true), (game.Status.movesLimit, game.Status.relivedWithCoins));
        Assert.False(UndeliveredProducts.TakeOne(Products.ExtraMoves));
    }

    sealed class DeepSeaManager : IStakeSource { public IEnumerable<Stake> GetStakes() => [new(StakeKind.prize, "ui/coin", "×40")]; }

    [Fact]
    public void Before_giving_up_the_player_sees_everything_that_would_be_lost()
    {
        Managers.Add(new DeepSeaManager());
        Progress.UpdateLevelStars(29, 3);
        for (var wins = 0; wins < 2; wins++) PushLevelManager.Instance.AddWin();
        StartLevel(30);
        var window = Offer();
        Assert.Contains("If you stop now, you lose a life and your crown.", Texts(window));

        var close = window.Visible<Button>().Single(static button => button.Image == "ui/close");
        for (var click = 0; click < 2; click++) game.Tap(close);                 // a double click doesn't skip a warning
        Wait(1.1f);
        Assert.Contains(window.Visible<Picture>(), picture => picture.Image == "ui/crown-2");
        PressEscape();
        Assert.Contains("×40", Texts(window));
        Assert.Equal((false, 5), (game.Status.movesOfferDeclined, inventory.live));

        game.Status.runState = GameRunState.running;         // from here on the board ends the level
        PressEscape();
        Wait(1);
        Assert.Equal((true, false, 4), (game.Windows.Contains("FailWindow"), window.Active, inventory.live));
    }

    /// <summary>The offer is highest if it warns of a lost streak, and also sells moves for a video and the season pass.</summary>
    [Fact]
    public void The_highest_offer_leaves_room_for_the_coins_above_it_and_the_hint_below_it()
    {
        Gallery.Prepare(() => game.Step());
        AddMovesManager.Instance.LoadRemoteLimits();
        var window = Gallery.Windows["MovesUseOutWindow-streak"](game.Screen);
        window.Active = false;
        game.Status.reliveCount = 1;
        window.Active = true;
        Wait(2);
        Assert.Contains(Texts(window), static text => text.StartsWith("Moves +"));

        Rect BoxOf(Node part) => part.BoxIn(game.Screen);
        var title = window.Visible<Text>().First(static text => text.Value == "Out of moves!");
        var hint = window.Visible<Text>().Single(static text => text.Value == "Look at the board");
        Assert.True(BoxOf(window.Visible<AddMovesCommodityGroup>().Single()).Bottom < BoxOf(hint).Y);
        Assert.True(BoxOf(window.Visible<Pill>().Single()).Bottom < BoxOf(title).Y);
    }

    [Fact]
    public void After_buying_the_pack_for_players_who_give_up_the_level_can_be_continued()
    {
        EventGate.Open();
        RunningGame.Get<RelivePackManager>().Packs = [new(Products.FirstRelivePack, Goods.Of(coins: 500))];
        StartLevel(30);
        GamePlay.mLevelInfo!.failCount = 3;                  // the pack is offered after every third loss
        var window = Offer();
        PressEscape();
        Assert.Contains("RelivePackWindow", game.Windows);

        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstRelivePack);
        PanelHelper.HidePanel<MultiItemGetWindow>();
        Wait(1.1f);
        Tap(window, "PlayOn");

        Assert.Equal((25, false), (game.Status.movesLimit, game.Status.movesOfferDeclined));
    }

    void PressEscape()
    {
        game.Screen.Keys.Down(Key.Escape);
        game.Screen.Keys.Up(Key.Escape);
        Wait(1.1f);
    }

    [Fact]
    public void A_tap_beside_the_offer_hides_it_and_the_next_tap_shows_it_again()
    {
        StartLevel(30);
        var window = Offer();
        var panel = window.Visible<GoalRow>().Single();

        game.Tap(new System.Numerics.Vector2(20, 1200));
        Wait(.35f);
        game.Tap(new System.Numerics.Vector2(20, 1200));     // a double click counts as one click
        Wait(.4f);
        Assert.DoesNotContain(panel, window.Visible<GoalRow>());

        game.Tap(new System.Numerics.Vector2(20, 1200));
        Wait(.4f);
        Assert.Contains(panel, window.Visible<GoalRow>());
    }

    /// <summary>The player wanted to tap the board.</summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(.8f)]
    public void A_tap_while_the_offer_appears_does_not_hide_it(float wait)
    {
        StartLevel(30);
        var window = Offer(wait: wait);

        game.Tap(new System.Numerics.Vector2(20, 1200));
        Wait(1.5f);

        Assert.NotEmpty(window.Visible<GoalRow>());
        Assert.DoesNotContain("Tap to go back", Texts(window));
    }
}
