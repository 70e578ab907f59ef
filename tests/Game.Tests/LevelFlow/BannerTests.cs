using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class BannerTests : FlowTests
{
    static void EnableBanner()
    {
        OnlineConfigStore.Instance.MergeJson(ConfigTableId.ads_banner, """{"enable":true}""");
        NativeSdkBridge.RefreshBannerState();
    }

    [Fact]
    public void The_banner_is_hidden_while_any_window_at_the_end_of_a_level_is_open()
    {
        StartLevel(30);
        EnableBanner();
        NativeSdkBridge.ShowBanner();
        WindowBase[] windows = [Open<MovesUseOutWindow>(), Open<VictoryWindow>(), Open<FailWindow>(), Open<ReplayWindow>()];
        Assert.Equal((-4, false), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));      // −1 for each window

        foreach (var window in windows)
        {
            window.Active = false;
            window.Active = true;                            // hides the banner again
            window.Active = false;
        }
        Assert.Equal((0, true), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));

        Open<FailWindow>().Destroy();
        game.Step();
        Assert.Equal(0, NativeSdkBridge.BannerHoldCount);
    }

    [Fact]
    public void Closing_a_window_does_not_show_a_banner_that_was_not_shown_before()
    {
        StartLevel(30);
        Open<FailWindow>().Active = false;
        Assert.False(game.Device.Ads.IsBannerShown);
    }

    [Fact]
    public void The_banner_of_a_level_does_not_cover_a_small_game_that_follows()
    {
        StartLevel(30);
        EnableBanner();
        NativeSdkBridge.ShowBanner();
        GamePlay.mLevelInfo = TimeLimitedLevelManager.Instance.GetLevel(0);
        game.Board.StartLevel(restart: true);
        Assert.False(game.Device.Ads.IsBannerShown);
    }

    [Fact]
    public void The_board_leaves_room_for_the_banner_until_the_player_has_paid()
    {
        StartLevel(30);
        float CornerFromTop() => game.Board.GetCellOnStage(46, 78).Y;              // the lower-left cell
        var usual = CornerFromTop();

        EnableBanner();
        game.Board.FitCameraToBoard();
        game.Step();
        Assert.Equal(usual - .28f * game.Board.StageUnitsPerUnit, CornerFromTop(), 2);

        PlayerDataManager.Instance.OnPurchaseSuccess(0);
        game.Step();
        Assert.Equal(usual, CornerFromTop(), 2);
    }
}
