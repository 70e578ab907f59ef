using Cubegrove.Game.Services;
using Cubegrove.Game.Services.Simulated;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Tests.Services;

public sealed class AdTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    void Start()
    {
        AdMediationWrapper.Instance.Init();
        Assert.Equal(-1, NativeSdkBridge.AdSdkReadyState);   // never inside the call
        game.Step();
        Assert.Equal(1, NativeSdkBridge.AdSdkReadyState);
        NativeSdkBridge.LoadAds();
        AnalyticsSdkBridge.MarkReady();
        game.Step();
    }

    string[] Ended => [.. game.Device.Calls.Where(call => call.StartsWith("TrackEvent ad_end"))];

    [Fact]
    public void A_watched_video_pays_once()
    {
        Start();
        GameInterfaceManager.Instance.SetPendingPlacement(VideoPlacement.add_moves);
        GameInterfaceManager.Instance.PlayRewardedVideo("tryagain");
        GameInterfaceManager.Instance.PlayRewardedVideo("tryagain");

        game.Device.Ads.Open.Pass(VideoSheet.Length);
        game.Device.Ads.Tell(AdNoticeKind.RewardReceived, new(AdFormatName.RewardedVideo, ""));
        game.Step();

        Assert.Contains("""{"view_reason":"add_moves","view_complete":"True","level_id":0""", Assert.Single(Ended));
        game.Step();
        Assert.True(NativeSdkBridge.IsVideoReady("spin"));   // the next one is loaded
    }

    [Fact]
    public void A_video_that_is_broken_off_pays_nothing()
    {
        Start();
        NativeSdkBridge.ShowVideo("spin");

        game.Device.Ads.Open.BreakOff();
        game.Step();

        Assert.Contains("\"view_complete\":\"False\"", Assert.Single(Ended));
    }

    [Fact]
    public void The_game_stands_still_behind_a_video()
    {
        Start();
        game.Screen.After(0, () => NativeSdkBridge.ShowVideo("spin"));

        for (var i = 0; i < 10; i++) game.Running.CatchUp(3 * RunningGame.StepLength);
        var stood = Clock.StepNumber;
        game.Device.Ads.Open.Finish();
        game.Running.CatchUp(RunningGame.StepLength);

        Assert.Equal((3, 4), (stood, Clock.StepNumber));
    }

    [Fact]
    public void A_failed_load_is_tried_again_after_ever_longer_pauses()
    {
        game.Device.Ads.HasAdverts = false;
        Start();
        var times = new List<long>();
        while (times.Count < 7)
        {
            game.Device.Calls.Clear();
            game.Step();
            if (game.Device.Calls.Contains("Load Interstitial")) times.Add(Clock.StepNumber);
        }

        // a step passes until the failure is known, and one more until a task that waits goes on
        Assert.Equal([4, 8, 16, 32, 64, 64], times.Zip(times.Skip(1), (one, next) => (next - one) / 60));
    }

    [Fact]
    public void The_banner_stays_away_while_anybody_holds_it()
    {
        Start();
        object shop = new(), failed = new();
        NativeSdkBridge.ShowBanner();
        Assert.True(game.Device.Ads.IsBannerShown);

        NativeSdkBridge.HoldBanner(shop);
        NativeSdkBridge.HoldBanner(shop);
        NativeSdkBridge.HoldBanner(failed);
        NativeSdkBridge.ReleaseBanner(shop);
        NativeSdkBridge.ShowBanner();
        Assert.Equal((-1, false), (NativeSdkBridge.BannerHoldCount, game.Device.Ads.IsBannerShown));

        NativeSdkBridge.ReleaseBanner(failed);
        NativeSdkBridge.ShowBanner();
        Assert.True(game.Device.Ads.IsBannerShown);
    }
}
