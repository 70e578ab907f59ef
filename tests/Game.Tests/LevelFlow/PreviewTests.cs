using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class PreviewTests : FlowTests
{
    public PreviewTests() => game.Screen.Add(new PanelHelper());

    LevelPreviewWindow Preview(int index, int won)
    {
        if (won > 0) Progress.UpdateLevelStars(won - 1, 3);
        var window = Open<LevelPreviewWindow>();
        window.SetLevel(Progress.levels[index]);
        game.Step();
        return window;
    }

    static Slot[] Slots(WindowBase window) => [.. window.Visible<Slot>()];

    [Fact]
    public void The_preview_shows_the_goals_and_starts_the_level_with_the_selected_booster()
    {
        var window = Preview(9, won: 10);
        Assert.Equal(["8", "6"], window.Visible<GoalRow>().Single().Visible<Text>().Select(text => text.Value));
        for (var click = 0; click < 2; click++) game.Tap(Slots(window)[1]);      // a double click counts as one click
        Tap(window, "Play");
        Tap(PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!, "NoThanks");

        Assert.Equal([new(PrizeKind.prop_RandomPosBomb, isFree: false, fromWinStreak: false)], game.Status.startBoosters);
        Assert.Equal((9, SceneId.level_GamePlay), (GamePlay.mLevelInfo!.index, LevelManager.Instance.targetScene));
    }

    [Fact]
    public void Without_lives_the_preview_offers_some_and_starts_no_level()
    {
        inventory.live.Value = 0;
        Tap(Preview(9, won: 10), "Play");

        Assert.Equal((true, null), (game.Windows.Contains("BuyLiveWindow"), GamePlay.mLevelInfo));
    }

    /// <summary>The event repeats hard levels for players who have won all levels. The map stays at its upper end.</summary>
    [Fact]
    public void A_round_of_the_clearance_event_does_not_move_the_map()
    {
        Progress.Init();                                     // loads which levels are hard
        Progress.SetAllStarsThree();
        game.Status.mapShownLevel = game.Status.mapTargetLevel = ProgressManager.LevelCount;
        var window = Open<LevelPreviewWindow>();
        window.SetLevel(Progress.BuildHardLevelList()[0]);
        Tap(window, "Play");
        Tap(PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!, "NoThanks");

        Assert.Equal(
            (SceneId.level_GamePlay, ProgressManager.LevelCount),
            (LevelManager.Instance.targetScene, game.Status.mapTargetLevel));
    }

    [Fact]
    public void A_hard_level_promises_tokens_only_of_events_in_which_the_player_takes_part()
    {
        Progress.levels[60].difficulty = LevelDifficulty.hard;
        TeamTreasureManager.Instance.BeginNow(days: 1);      // the player has no team
        Assert.Empty(Preview(60, won: 60).Visible<LevelPreviewDoubleWidget>());

        CupRaceManager.Instance.BeginNow(days: 1);
        game.Tap(Preview(60, won: 60).Visible<LevelPreviewDoubleWidget>().Single());
        string[] tokens = [CupRaceManager.Instance.TokenPicture, TeamTreasureManager.Instance.TokenPicture];
        Assert.Equal([tokens[0]], game.Screen.Visible<Picture>().Select(static picture => picture.Image).Intersect(tokens));
    }

    [Fact]
    public void The_first_video_before_a_level_adds_moves_and_is_counted_once()
    {
        var window = Preview(9, won: 10);
        Tap(window, "Play");
        var offer = PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!;
        Tap(offer, "FreeBooster");
        WatchVideo();

        Assert.True(game.Status.startedFromVideo);
        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Assert.Empty(game.Status.startBoosters);
    }

    [Fact]
    public void The_seventh_level_gives_missing_boosters_and_explains_how_to_select_them()
    {
        inventory.SetPreProp1(0);
        inventory.SetPreProp2(2);
        inventory.SetPreProp3(0);
        var window = Preview(6, won: 6);
        Assert.Equal((1, 2, 1), (inventory.randomPosRocket, inventory.randomPosBomb, inventory.randomPosBall));

        game.Tap(Slots(window)[1]);
        Assert.False(Slots(window)[1].IsSelected);
        game.Step(30);
        Assert.Contains("GuideWindow_PropUnlock", game.Windows);
        game.Tap(Slots(window)[1]);
        Assert.True(Slots(window)[1].IsSelected);
        game.Step(7);
        Assert.DoesNotContain("GuideWindow_PropUnlock", game.Windows);
    }

    [Fact]
    public void The_booster_guide_closes_with_the_preview()
    {
        var window = Preview(6, won: 6);
        game.Step(30);
        game.Screen.Keys.Up(Key.Escape);
        game.Step(2);
        Assert.Contains("GuideWindow_PropUnlock", game.Windows);

        game.Tap(window.Visible<Button>().Single(static button => button.Image == "ui/close"));
        Assert.DoesNotContain("GuideWindow_PropUnlock", game.Windows);
    }

    [Fact]
    public void Boosters_are_locked_before_the_seventh_level()
    {
        var window = Preview(5, won: 5);
        game.Tap(Slots(window)[0]);

        Assert.All(Slots(window), slot => Assert.Equal((true, false), (slot.IsLocked, slot.IsSelected)));
    }

    /// <summary>A beginner can buy free time for boosters before they are unlocked.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(9)]
    public void Free_boosters_are_selected_automatically(int won)
    {
        ReturnRewardManager.Instance.SetEntryValue(PrizeKind.prop_RandomPosBall, 10);
        inventory.SetPreProp3(0);
        var window = Preview(won, won);
        Assert.True(Slots(window)[2].IsSelected);
        game.Tap(Slots(window)[2]);

        Assert.False(Slots(window)[2].IsSelected);
        Assert.Contains(Texts(window), text => text.StartsWith("09:5") || text == "10:00");
    }

    [Fact]
    public void Free_times_that_were_bought_ten_times_do_not_cover_each_other()
    {
        var pack = ShopManager.Instance.GetProduct(Products.LastPack)!.goods;
        for (var times = 0; times < 10; times++) PlayerDataManager.Instance.Grant(pack, ItemChangeReason.pay, CoinGainSource.pay);
        var window = Preview(9, won: 10);
        game.Screen.Layout();

        var free = Slots(window).Select(slot => slot.Visible<Badge>().Single().BoxIn(game.Screen)).ToArray();
        Assert.All(free.Zip(free.Skip(1)), static pair => Assert.InRange(pair.First.Right, 0, pair.Second.X));
    }

    [Fact]
    public void A_booster_whose_free_time_ends_in_the_preview_is_not_taken_from_the_player()
    {
        ReturnRewardManager.Instance.SetEntryValue(PrizeKind.prop_RandomPosBall, 10);
        inventory.SetPreProp3(2);
        var window = Preview(9, won: 10);
        game.MoveClock(TimeSpan.FromMinutes(11));
        Tap(window, "Play");
        Tap(PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!, "NoThanks");

        Assert.Empty(game.Status.startBoosters);
    }

    [Fact]
    public void A_booster_whose_free_time_ends_while_the_level_loads_stays_free()
    {
        ReturnRewardManager.Instance.SetEntryValue(PrizeKind.prop_RandomPosBall, 10);
        var window = Preview(9, won: 10);
        Tap(window, "Play");
        Tap(PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!, "NoThanks");
        game.MoveClock(TimeSpan.FromMinutes(11));

        Assert.True(game.Status.startBoosters.Single().hadFreeTime);
    }

    [Theory]
    [InlineData(99, 0)]
    [InlineData(100, 3)]
    public void A_missing_booster_can_be_bought_and_is_then_selected(int coins, int bought)
    {
        inventory.SetPreProp1(0);
        inventory.SetGold(coins);
        var window = Preview(9, won: 9);
        game.Tap(Slots(window)[0]);
        var shop = PanelHelper.GetPanel<BuyPropWindow>()!;
        Assert.False(window.Active);

        Tap(shop, "Buy");
        if (bought == 0)
        {
            Assert.Equal(("G5", true), (PurchaseContextBuilder.Instance.Tag, shop.Active));
            shop.mAc_ESC!();
        }
        Wait(.3f);

        Assert.Equal((bought, coins - (bought > 0 ? 100 : 0)), (inventory.randomPosRocket, inventory.gold));
        Assert.Equal((true, bought > 0), (window.Active, Slots(window)[0].IsSelected));
    }

    [Theory]
    [InlineData(PrizeKind.prop_RandomPosBomb)]
    [InlineData(PrizeKind.prop_RandomPosBall)]
    [InlineData(PrizeKind.prop_hammer)]
    [InlineData(PrizeKind.prop_rocket_cross)]
    [InlineData(PrizeKind.prop_ferrisWheel)]
    public void The_player_gets_three_boosters_of_the_kind_that_is_offered(PrizeKind kind)
    {
        inventory.SetGold(1000);
        var before = inventory.CountOf(kind);
        var shop = Open<BuyPropWindow>();
        shop.ShowForProp(kind, static _ => { });
        game.Step();
        Tap(shop, "Buy");
        Assert.Equal(before + 3, inventory.CountOf(kind));
    }

    // ---- events of a holiday

    sealed class FatherDayPackManager : IHoliday { public bool IsValid { get; set; } }

    [Fact]
    public void Entries_of_events_appear_one_after_another_while_their_holiday_runs()
    {
        var holiday = new FatherDayPackManager();
        Managers.Add(holiday);
        var window = Preview(9, won: 10);
        Assert.Empty(window.Visible<ActivityEntryDrop>());
        window.Active = false;

        holiday.IsValid = true;
        Preview(9, won: 10);
        Wait(.15f);
        var entries = window.All<ActivityEntryDrop>().Where(static entry => entry.Shown).ToArray();
        Assert.Equal(entries[..1], entries.Where(static entry => entry.Alpha > 0));
        Wait(1);
        Assert.All(entries, static entry => Assert.Equal((1, 0), (entry.Alpha, entry.Position.Y)));

        foreach (var picture in (string[])["ui/chest-gold", "deep-sea/entry", "icon_flower"])        // these events aren't released yet
        {
            game.Tap(entries.Single(entry => entry.Image == picture));
            Assert.Equal(["Unlocks at level 99999"], Texts(game.Screen.Visible<SimpleInfoTipWindow>().Single()));
            PanelHelper.HidePanel<SimpleInfoTipWindow>();
        }
        game.Tap(entries.Single(static entry => entry.Image == "luck/entry"));
        Assert.Contains("LuckDrawNoticeWindow", game.Windows);
    }
}
