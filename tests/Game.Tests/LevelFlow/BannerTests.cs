namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class BannerTests : FlowTests
{
    static void Allow()
    {
        OnlineConfigStore.Instance.MergeJson(ConfigTableId.ads_banner, """{"enable":true}""");
        NativeSdkBridge.RefreshBannerState();
    }

    [Fact]
    public void It_stays_away_exactly_as_long_as_a_window_needs_its_place()
    {
        Play(30);
        Allow();
        NativeSdkBridge.ShowBanner();
        WindowBase[] windows = [Open<MovesUseOutWindow>(), Open<VictoryWindow>(), Open<FailWindow>(), Open<ReplayWindow>()];
        Assert.Equal((-4, false), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));

        foreach (var window in windows) (window.Active, window.Active, window.Active) = (false, true, false);
        Assert.Equal((0, true), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));

        Open<FailWindow>().Destroy();
        game.Step();
        Assert.Equal(0, NativeSdkBridge.BannerHoldCount);
    }

    [Fact]
    public void No_window_leaves_one_behind_where_there_is_none()
    {
        Play(30);
        Open<FailWindow>().Active = false;
        Assert.False(game.Device.Ads.IsBannerShown);
    }

    [Fact]
    public void The_board_makes_room_for_it_until_the_player_has_paid_for_none()
    {
        Play(30);
        float Height() => game.Board.GetCellOnStage(46, 78).Y;
        var usual = Height();

        Allow();
        game.Board.FitCameraToBoard();
        game.Step();
        Assert.Equal(usual - .28f * game.Board.UnitsPerStep, Height(), 2);

        PlayerDataManager.Instance.OnPurchaseSuccess(0);
        game.Step();
        Assert.Equal(usual, Height(), 2);
    }
}
