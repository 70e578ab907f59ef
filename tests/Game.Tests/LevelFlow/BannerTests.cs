using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class BannerTests : FlowTests
{
    [Fact]
    public void It_stays_away_exactly_as_long_as_a_window_needs_its_place()
    {
        Play(30);
        NativeSdkBridge.ShowBanner();
        WindowBase[] windows = [Open<MovesUseOutWindow>(), Open<VictoryWindow>(), Open<FailWindow>(), Open<ReplayWindow>()];
        Assert.Equal((-4, false), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));

        foreach (var window in windows) (window.Active, window.Active, window.Active) = (false, true, false);
        Assert.Equal((0, true), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));

        Open<FailWindow>().Destroy();
        game.Step();
        Assert.Equal(0, NativeSdkBridge.BannerHoldCount);
    }
}
