namespace Cubegrove.Game.Tests.Services;

public sealed class AdPacingTests : IDisposable
{
    const int Second = 60;

    readonly TestGame game = TestGame.Start(now: "2023-09-10 23:59:58");

    public void Dispose() => game.Dispose();

    static void ReachLevel(int index) => ProgressManager.Instance.UpdateLevelStars(index - 1, 3);

    static void VisitMap()
    {
        Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());
        MapUpkeep.Run(MapUpkeep.Table);
    }

    // ---- videos

    static bool CanPlay(VideoPlacement placement = VideoPlacement.add_live) => AdsPlayManager.Instance.CanPlayAd(placement);

    [Fact]
    public void The_number_of_videos_per_day_is_limited_and_reset_on_the_map()
    {
        OnlineConfigStore.Instance.Register(
            ConfigTableId.ads_video,
            """{"free":{"add_live":{"max":2,"level":5}},"pay":{"add_live":{"max":3,"level":5}}}""");
        Assert.False(CanPlay());
        ReachLevel(5);
        VisitMap();
        Assert.Equal((true, false, false), (CanPlay(), CanPlay(VideoPlacement.add_moves), CanPlay(VideoPlacement.autoMax)));

        AdsPlayManager.Instance.CountPlayed(VideoPlacement.add_live);
        AdsPlayManager.Instance.CountPlayed(VideoPlacement.add_live);
        Assert.False(CanPlay());
        PlayerDataManager.Instance.inventory.SetUserTotalCash(1);
        Assert.True(CanPlay());                              // paying players have their own limits
        PlayerDataManager.Instance.inventory.SetUserTotalCash(0);

        game.Step(3 * Second);
        Assert.False(CanPlay());                             // after midnight the limit stays until the next visit to the map
        VisitMap();
        Assert.True(CanPlay());
    }

    /// <summary>The level from which on players are offered to remove adverts depends on the campaign.</summary>
    [Fact]
    public void A_player_from_a_campaign_gets_the_advert_levels_of_that_campaign()
    {
        OnlineConfigStore.Instance.Register(ConfigTableId.misc_config, """{"remove_ads":40}""");
        OnlineConfigStore.Instance.Register(ConfigTableId.campaign_ad_policy, """
            {"campaign_keys":[
                {"key":"","free":{"interstitial":1000}},
                {"key":"Summer","free":{"interstitial":60,"video":5},"pay":{"interstitial":80}},
                {"key":"sum","free":{"interstitial":1000}}]}
            """);
        CampaignConfigManager.Instance.LoadFromConfig();
        Assert.Equal(99999, MiscConfigManager.GetRemoveAdsUnlockLevel());
        game.Running.Store.Set("_KeyShowIs_InsertScreenPlayManager", true);
        Assert.Equal((40, true), (MiscConfigManager.GetRemoveAdsUnlockLevel(), CampaignConfigManager.Instance.IsAdLevelReached()));

        game.Device.Answers["GetPlayerCampaignInformation"] = "beach_SUMMER_23";
        Assert.Equal((60, false), (MiscConfigManager.GetRemoveAdsUnlockLevel(), CampaignConfigManager.Instance.IsAdLevelReached()));
        PlayerDataManager.Instance.inventory.SetUserTotalCash(1);
        Assert.Equal((80, true), (MiscConfigManager.GetRemoveAdsUnlockLevel(), CampaignConfigManager.Instance.IsAdLevelReached()));
    }

    // ---- interstitials

    string[] ShownInterstitials => [.. game.Device.Calls.Where(static call => call == "Show Interstitial")];

    /// <summary>Loads an interstitial and brings the player to the level from which on they are shown.</summary>
    void BeginInterstitials(string policy)
    {
        OnlineConfigStore.Instance.Register(ConfigTableId.ads_interstitial, policy);
        AdMediationWrapper.Instance.Init();
        game.Step();
        NativeSdkBridge.LoadAds();
        game.Step();
        ReachLevel(5);
    }

    static void Report(InterstitialTrigger trigger) => InsertScreenPlayManager.Instance.TryCount(trigger);

    void WatchInterstitial()
    {
        game.Device.Ads.Sheet.Finish();
        game.Step(2);
    }

    [Fact]
    public void An_interstitial_is_shown_after_enough_time_or_enough_levels()
    {
        BeginInterstitials("""{"success":{"max":9},"fail":{"max":1},"interstitial_cd":1,"level":5,"times_control":3}""");
        Report(InterstitialTrigger.victory);
        Report(InterstitialTrigger.pause);                   // this trigger has no interstitials, so it isn't counted
        Report(InterstitialTrigger.victory);
        Assert.Empty(ShownInterstitials);
        Report(InterstitialTrigger.victory);
        Assert.Single(ShownInterstitials);
        WatchInterstitial();

        Report(InterstitialTrigger.fail);
        Assert.Single(ShownInterstitials);
        game.Step(Second + 1);
        Report(InterstitialTrigger.fail);
        Assert.Equal(2, ShownInterstitials.Length);
        WatchInterstitial();

        game.Step(2 * Second);
        Report(InterstitialTrigger.fail);                    // one per day for this trigger
        Assert.Equal(2, ShownInterstitials.Length);
        VisitMap();
        Report(InterstitialTrigger.fail);
        Assert.Equal(3, ShownInterstitials.Length);
    }

    [Fact]
    public void An_interstitial_follows_every_third_level_or_after_twenty_minutes()
    {
        BeginInterstitials("""{"success":{"max":5},"interstitial_cd":1200,"times_control":3}""");
        var (passed, shown) = (0, new List<int>());
        foreach (var second in (int[])[100, 200, 300, 1500, 1501])
        {
            game.Running.TimeScale = (second - passed) * Second;
            game.Step();
            game.Running.TimeScale = 0;                      // the time of the advert itself doesn't count
            passed = second;
            Report(InterstitialTrigger.victory);
            if (game.Device.Sheet == null) continue;
            shown.Add(second);
            WatchInterstitial();
        }
        Assert.Equal([300, 1501], shown);
    }

    /// <summary>Players who have removed the adverts see none, but their levels are still counted.</summary>
    [Fact]
    public void A_player_who_has_removed_adverts_sees_no_interstitial()
    {
        BeginInterstitials("""{"fail":{"max":1},"times_control":1}""");
        PlayerDataManager.Instance.inventory.SetRemoveAds(true);

        Report(InterstitialTrigger.fail);

        Assert.Equal((0, 1), (ShownInterstitials.Length, game.Running.Store.Get("_Key_Fail_Count_InsertScreenPlayManager", 0)));
    }

    [Fact]
    public void No_interstitial_is_shown_to_new_players_or_right_after_a_video()
    {
        BeginInterstitials("""{"success":{"max":9},"interstitial_cd":0,"level":6,"times_control":1}""");
        Report(InterstitialTrigger.victory);
        ReachLevel(6);
        InsertScreenPlayManager.Instance.VideoWatched = true;
        Report(InterstitialTrigger.victory);
        Assert.Equal((0, false), (ShownInterstitials.Length, InsertScreenPlayManager.Instance.HasTriggeredInterstitial));

        game.Level("r r b b");                               // starts the next level
        Report(InterstitialTrigger.victory);
        Assert.Equal((1, true), (ShownInterstitials.Length, InsertScreenPlayManager.Instance.HasTriggeredInterstitial));
    }
}
