using Cubegrove.Game.Services.Simulated;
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
    public void A_video_is_reported_from_the_tap_to_the_end()
    {
        Start();
        game.Device.Calls.Clear();
        GameInterfaceManager.Instance.SetPendingPlacement(VideoPlacement.free_reward);
        GameInterfaceManager.Instance.PlayRewardedVideo("freerewards");
        game.Device.Ads.Open.Finish();
        game.Step();
        GameInterfaceManager.Instance.PlayVideoComplete("TRUE");

        string[] names = ["ad_click_button", "ad_start", "total_ad_times", "today_ad_times", "ad_end"];
        Assert.Equal(names, game.Device.Calls.SelectMany(call => names.Where(call.Contains)));
        Assert.Equal(1, AdsPlayManager.Instance.GetPlayedCount(VideoPlacement.free_reward));
    }

    public static TheoryData<string, Action<SimulatedDevice>, int> Answers => new()
    {
        { "late", static _ => { }, 1 },
        { "twice", static device => device.Release("RewardReceived", times: 2), 1 },
        { "never", static device => device.Release("RewardReceived", times: 0), 0 },
        { "after the end", static device => device.Release("Hidden"), 1 },
        { "without an end", static device => device.Release("Hidden", times: 0), 1 },
    };

    /// <summary>However a video is answered, it pays once at most, and the next one can be watched.</summary>
    [Theory]
    [MemberData(nameof(Answers), DisableDiscoveryEnumeration = true)]
    public void An_offer_survives_all_answers(string when, Action<SimulatedDevice> answer, int expected)
    {
        Start();
        OnlineConfigStore.Instance.Register(ConfigTableId.ads_video, """{"free":{"turn_table":{"max":9}}}""");
        var window = new Node();
        game.Screen.Add(window);
        var (offer, paid) = (new VideoOffer(VideoPlacement.turn_table, "spin"), 0);
        window.Attach(offer).Rewarded += () => paid++;

        game.Device.HoldsMessages = true;
        offer.Watch();
        game.Device.Ads.Open.Finish();
        game.Step(60);
        answer(game.Device);
        game.Step();
        game.Device.HoldsMessages = false;
        game.Step(2);
        Assert.Equal((when, expected), (when, paid));

        Assert.True(offer.IsReady);
        offer.Watch();
        game.Device.Ads.Open.Finish();
        game.Step();
        Assert.Equal(expected + 1, paid);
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
