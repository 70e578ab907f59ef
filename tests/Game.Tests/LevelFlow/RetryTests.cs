namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class RetryTests : FlowTests
{
    /// <summary>Sets up a level that the player has lost three times in a row, and from which on videos are offered.</summary>
    void StartLevelWithThreeLosses()
    {
        StartLevel(9);
        Progress.UpdateLevelStars(9, 1);
        game.Status.failStreak = 3;
    }

    [Fact]
    public void After_the_third_consecutive_loss_a_video_offers_more_moves()
    {
        StartLevelWithThreeLosses();
        var window = Open<FailWindow>();

        Tap(window, "TryAgain");
        Wait(.3f);
        var offer = PanelHelper.GetPanel<FreeBoosterWindow>()!;
        Assert.Equal((true, false, 0), (offer.Active, window.Active, game.Status.failStreak));
        Tap(offer, "Go");
        WatchVideo();

        Assert.True(game.Status.startedFromVideo);
        Assert.Equal(GameRunState.running, game.Status.runState);
        Assert.NotEqual(0, game.Running.Store.Get("key_FirstAdsPrize", 0));
    }

    [Fact]
    public void Declining_the_offer_restarts_the_level_without_extras()
    {
        StartLevelWithThreeLosses();
        Tap(Open<FailWindow>(), "TryAgain");
        PanelHelper.GetPanel<FreeBoosterWindow>()!.mAc_ESC!();
        game.Step();

        Assert.Equal((false, GameRunState.running), (game.Status.startedFromVideo, game.Status.runState));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_gives_a_bonus_for_the_next_attempt(bool hasQuit)
    {
        StartLevel(9);
        Progress.UpdateLevelStars(9, 1);
        game.Running.Store.Set("key_FirstAdsPrize", 1);
        RetryWindow window = hasQuit ? Open<ReplayWindow>() : Open<FailWindow>();
        Tap(window, "Free");
        WatchVideo();

        Assert.Equal(GameRunState.running, game.Status.runState);
        Assert.True(game.Status.startedFromVideo || game.Status.startBoosters is [{ isFree: true }]);
    }

    /// <summary>The player opens the shop because a booster costs more coins than he has, and buys a pack.</summary>
    [Fact]
    public void Boosters_that_become_free_with_a_purchase_are_selected()
    {
        StartLevel(9);
        inventory.SetPreProp1(0);
        var window = Open<FailWindow>();
        game.Tap(window.Visible<Slot>().First());
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstPack);
        PanelHelper.HidePanel<MultiItemGetWindow>();
        Wait(1);

        Assert.Equal(["FailWindow"], game.Windows);
        Assert.All(window.Visible<Slot>(), static slot => Assert.True(slot.IsSelected));
    }

    [Fact]
    public void A_bonus_is_kept_if_the_program_ends_before_the_level_begins()
    {
        StartLevel(9);
        Progress.UpdateLevelStars(9, 1);
        Tap(Open<ReplayWindow>(), "Free");
        WatchVideo();
        Assert.True(StartsWithBonusAfterRestart());
        Open<StartPropWindow>();
        Wait(1);                                             // the level has begun with the bonus
        Assert.False(StartsWithBonusAfterRestart());

        bool StartsWithBonusAfterRestart()
        {
            game.Status.startedFromVideo = false;
            Tap(Open<ReplayWindow>(), "TryAgain");
            return game.Status.startedFromVideo;
        }
    }

    [Fact]
    public void Each_stage_of_a_video_is_reported_from_the_offer_to_the_end()
    {
        StartLevel(9);
        Progress.UpdateLevelStars(9, 1);
        Tap(Open<ReplayWindow>(), "Free");
        WatchVideo();

        Assert.Equal(["button_imp", "ad_click", "ad_imp"], game.DeviceCalls("LogEvent e_2_playagain_video_"));
        Assert.Equal(["show_button", "click_button", "start", "end"], game.DeviceCalls("TrackEvent ad_").Select(ad => ad.Split(' ')[0]));
    }

    [Fact]
    public void Selected_boosters_are_used_in_the_next_attempt()
    {
        StartLevel(9);
        var window = Open<ReplayWindow>();
        var slots = window.Visible<Slot>().ToArray();
        game.Tap(slots[0]);
        game.Tap(slots[1]);
        Wait(.5f);                                           // otherwise it would be a double click, which counts as one click
        game.Tap(slots[1]);

        Tap(window, "TryAgain");

        Assert.Equal([new(PrizeKind.prop_RandomPosRocket, isFree: false, fromWinStreak: false)], game.Status.startBoosters);
    }

    [Fact]
    public void Without_lives_no_level_starts()
    {
        StartLevel(9);
        inventory.live.Value = 0;
        var window = Open<FailWindow>();
        Tap(window, "TryAgain");

        Assert.Equal((true, true, GameRunState.none), (window.Active, game.Windows.Contains("BuyLiveWindow"), game.Status.runState));
    }

    [Fact]
    public void A_lost_level_is_reported_with_its_missing_goals()
    {
        StartLevel(9, goals: "cube red 5, cube blue 3");
        (game.Goal(0).collected, game.Goal(1).collected) = (3, 3);
        Open<FailWindow>();

        Assert.Contains("\"remain_goal\":\"cube,2;\",\"is_small_fail\":1", Assert.Single(game.DeviceCalls("TrackEvent level_fail ")));
    }
}
