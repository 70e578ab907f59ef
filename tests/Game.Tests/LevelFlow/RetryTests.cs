namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class RetryTests : FlowTests
{
    /// <summary>Beginners are offered no videos here.</summary>
    void PlayAgainAfterThreeLosses()
    {
        Play(9);
        Progress.UpdateLevelStars(9, 1);
        game.Status.failStreak = 3;
    }

    [Fact]
    public void The_third_loss_in_a_row_brings_an_offer_of_moves()
    {
        PlayAgainAfterThreeLosses();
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
    public void Who_declines_the_offer_just_begins_again()
    {
        PlayAgainAfterThreeLosses();
        Tap(Open<FailWindow>(), "TryAgain");
        PanelHelper.GetPanel<FreeBoosterWindow>()!.mAc_ESC!();
        game.Step();

        Assert.Equal((false, GameRunState.running), (game.Status.startedFromVideo, game.Status.runState));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_brings_something_into_the_next_try(bool hasQuit)
    {
        Play(9);
        Progress.UpdateLevelStars(9, 1);
        game.Running.Store.Set("key_FirstAdsPrize", 1);
        RetryWindow window = hasQuit ? Open<ReplayWindow>() : Open<FailWindow>();
        Tap(window, "Free");
        WatchVideo();

        Assert.Equal(GameRunState.running, game.Status.runState);
        Assert.True(game.Status.startedFromVideo || game.Status.startBoosters is [{ isFree: true }]);
    }

    [Fact]
    public void A_video_is_reported_from_its_offer_to_its_end()
    {
        Play(9);
        Progress.UpdateLevelStars(9, 1);
        Tap(Open<ReplayWindow>(), "Free");
        WatchVideo();

        Assert.Equal(["button_imp", "ad_click", "ad_imp"], Told("LogEvent e_2_playagain_video_"));
        Assert.Equal(["show_button", "click_button", "start", "end"], Told("TrackEvent ad_").Select(ad => ad.Split(' ')[0]));
    }

    [Fact]
    public void Chosen_boosters_are_taken_along()
    {
        Play(9);
        var window = Open<ReplayWindow>();
        var slots = window.Visible<Slot>().ToArray();
        game.Tap(slots[0]);
        game.Tap(slots[1]);
        game.Tap(slots[1]);

        Tap(window, "TryAgain");

        Assert.Equal([new(PrizeKind.prop_RandomPosRocket, isFree: false, fromWinStreak: false)], game.Status.startBoosters);
    }

    [Fact]
    public void Without_a_life_no_level_begins()
    {
        Play(9);
        inventory.live.Value = 0;
        var window = Open<FailWindow>();
        Tap(window, "TryAgain");

        Assert.Equal((true, true, GameRunState.none), (window.Active, game.Windows.Contains("BuyLiveWindow"), game.Status.runState));
    }

    [Fact]
    public void A_loss_is_reported_with_what_was_missing()
    {
        Play(9, goals: "cube red 5, cube blue 3");
        (game.Goal(0).collected, game.Goal(1).collected) = (3, 3);
        Open<FailWindow>();

        Assert.Contains("\"remain_goal\":\"cube,2;\",\"is_small_fail\":1", Assert.Single(Told("TrackEvent level_fail ")));
    }
}
