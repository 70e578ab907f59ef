namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class GiftTests : FlowTests
{
    [Fact]
    public void A_video_opens_the_gift_that_appeared_during_a_level()
    {
        StartLevel(index: 20, "r r g y\ny g b r");
        var display = Open<GameWindow>();
        display.ShowInGameGift(46, 78);
        Wait(2);
        Assert.True(display.ShowsGift);

        game.Tap(new System.Numerics.Vector2(60, 1220));
        Assert.Equal(0, Specials);
        WatchVideo();
        Wait(2);
        Assert.Equal((1, true, false), (Specials, game.Status.videoGiftPlayed, display.ShowsGift));
    }

    [Fact]
    public void No_video_is_played_for_a_gift_that_would_come_after_the_last_move()
    {
        StartLevel(index: 20);
        Open<GameWindow>().ShowInGameGift(46, 78);
        Wait(2);
        game.Status.movesUsed = game.Status.movesLimit;
        game.Tap(new System.Numerics.Vector2(60, 1220));
        Assert.Null(game.Device.Sheet);
    }

    [Fact]
    public void The_gift_can_still_be_tapped_after_the_window_was_resized()
    {
        StartLevel(index: 20);
        var display = Open<GameWindow>();
        display.ShowInGameGift(46, 78);
        Wait(2);
        game.Screen.Resize(960, 1280);
        game.Step(2);
        game.Tap(display.Visible<Sprite>().Single(static sprite => sprite.Image == "board/prop-box-2").OnStage);
        WatchVideo();
        Wait(2);
        Assert.True(game.Status.videoGiftPlayed);
    }

    [Fact]
    public void The_gift_waits_for_a_colour_ball_that_would_destroy_it()
    {
        StartLevel(index: 20, "r r r r r r\nr r r r r r\nr cbr r r r r", more: "drops: g 1");
        var display = Open<GameWindow>();
        display.ShowInGameGift(46, 78);
        Wait(2);

        game.Status.runState = GameRunState.running;
        game.Tap(1, 0);
        game.Tap(new System.Numerics.Vector2(60, 1220));
        WatchVideo();
        Wait(6);
        Assert.Equal(1, Specials);
    }
}
