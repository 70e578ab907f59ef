using Cubegrove.Game.Services.Simulated;
namespace Cubegrove.Game.Tests.Services;

public sealed class AdTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    void Start()
    {
        AdMediationWrapper.Instance.Init();
        Assert.Equal(-1, NativeSdkBridge.AdSdkReadyState);   // the answer never arrives within the call
        game.Step();
        Assert.Equal(1, NativeSdkBridge.AdSdkReadyState);
        NativeSdkBridge.LoadAds();
        AnalyticsSdkBridge.MarkReady();
        game.Step();
    }

    string[] Ended => [.. game.Device.Calls.Where(call => call.StartsWith("TrackEvent ad_end"))];

    [Fact]
    public void A_watched_video_is_rewarded_once()
    {
        Start();
        GameInterfaceManager.Instance.SetPendingPlacement(VideoPlacement.add_moves);
        GameInterfaceManager.Instance.PlayRewardedVideo("tryagain");

        game.Device.Ads.Sheet.Advance(VideoSheet.Length);
        game.Device.Ads.Notify(AdNoticeKind.RewardReceived, new(AdFormatName.RewardedVideo, ""));
        game.Step();

        Assert.Contains("""{"view_reason":"add_moves","view_complete":"True","level_id":0""", Assert.Single(Ended));
        game.Step();
        Assert.True(NativeSdkBridge.IsVideoReady("spin"));   // the next video is loaded
    }

    [Fact]
    public void Each_stage_of_a_video_is_reported()
    {
        Start();
        game.Device.Calls.Clear();
        GameInterfaceManager.Instance.SetPendingPlacement(VideoPlacement.free_reward);
        GameInterfaceManager.Instance.PlayRewardedVideo("freerewards");
        game.Device.Ads.Sheet.Finish();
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

    /// <summary>Late, repeated or missing answers reward a video at most once, and the player can watch another one afterwards.</summary>
    [Theory]
    [MemberData(nameof(Answers), DisableDiscoveryEnumeration = true)]
    public void A_video_offer_stays_usable_after_any_answer(string when, Action<SimulatedDevice> answer, int expected)
    {
        Start();
        OnlineConfigStore.Instance.Register(ConfigTableId.ads_video, """{"free":{"turn_table":{"max":9}}}""");
        var window = new Node();
        game.Screen.Add(window);
        var (offer, rewards) = (new VideoOffer(VideoPlacement.turn_table, "spin"), 0);
        window.Attach(offer).Rewarded += () => rewards++;

        game.Device.HoldsMessages = true;
        offer.Watch();
        game.Device.Ads.Sheet.Finish();
        game.Step(60);
        answer(game.Device);
        game.Step();
        game.Device.HoldsMessages = false;
        game.Step(2);
        Assert.Equal((when, expected), (when, rewards));

        Assert.True(offer.IsReady);
        offer.Watch();
        game.Device.Ads.Sheet.Finish();
        game.Step();
        Assert.Equal(expected + 1, rewards);
    }

    [Fact]
    public void A_cancelled_video_is_not_rewarded()
    {
        Start();
        NativeSdkBridge.ShowVideo("spin");

        game.Device.Ads.Sheet.Skip();
        game.Step();

        Assert.Contains("\"view_complete\":\"False\"", Assert.Single(Ended));
    }

    [Fact]
    public void The_game_is_paused_during_a_video()
    {
        Start();
        game.Screen.After(0, () => NativeSdkBridge.ShowVideo("spin"));

        for (var i = 0; i < 10; i++) game.Running.CatchUp(3 * RunningGame.StepLength);
        var stepsDuringVideo = Clock.StepNumber;
        game.Device.Ads.Sheet.Finish();
        game.Running.CatchUp(RunningGame.StepLength);

        Assert.Equal((3, 4), (stepsDuringVideo, Clock.StepNumber));
    }

    [Fact]
    public void A_failed_advert_is_loaded_again_after_increasing_pauses()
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

        // the failure is reported one step later, and the waiting task continues in the step after that
        Assert.Equal([4, 8, 16, 32, 64, 64], times.Zip(times.Skip(1), (one, next) => (next - one) / 60));
    }

    [Fact]
    public void The_banner_stays_hidden_until_every_window_has_released_it()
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
