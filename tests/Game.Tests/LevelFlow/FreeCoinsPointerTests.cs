namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class FreeCoinsPointerTests : FlowTests
{
    [Fact]
    public void A_video_gives_the_coins_at_which_the_pointer_was_stopped()
    {
        StartLevel(9);
        Progress.UpdateLevelStars(9, 1);
        var (coinsBefore, isClosed) = (PlayerDataManager.Instance.inventory.gold.Value, false);
        var window = Open<FreeCoinsPointerWindow>();
        window.SetOnClosed(() => isClosed = true);

        window.OnEscape();                                   // ignored during the first two seconds
        Wait(8 / 60f);
        game.Tap(window.Visible<TextButton>().Single());     // after 0.15 s the pointer is twelve degrees from the middle
        WatchVideo();
        Assert.Equal((coinsBefore + 20, false), (PlayerDataManager.Instance.inventory.gold.Value, isClosed));

        PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
        Wait(3);
        Assert.True(isClosed);
    }
}
