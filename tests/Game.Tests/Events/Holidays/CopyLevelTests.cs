namespace Cubegrove.Game.Tests.Events;

public sealed class CopyLevelTests : IDisposable
{
    const int Second = 60;

    TestGame game = TestGame.Start(now: "2020-06-15 12:00");

    public void Dispose() => game.Dispose();

    static FatherDayCopyManager Father => FatherDayCopyManager.Instance;
    static MotherDayCopyManager Mother => MotherDayCopyManager.Instance;
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    /// <summary>Starts the game with these numbers of won normal levels and won event levels.</summary>
    void StartGame(int won, int wonOfEvent)
    {
        game.Running.Store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        game.Running.Store.Set("zvq_KeyGameProgress", string.Concat(Enumerable.Repeat("3,", won)));
        EventGate.Open();
        GameStart.Begin();
        game.Step(5 * Second);
        for (var level = 0; level < wonOfEvent; level++) Father.UpdateLevelStars(level, 2);
    }

    void Tap(string key)
    {
        game.Step();
        game.Tap(key);
    }

    void TapLevel(int number)
    {
        game.Screen.Layout();
        var levels = PanelHelper.GetPanel<FatherDayCopyWindow>()!.Visible<MapPoint>();
        game.Tap(levels.Single(level => level.Visible<Text>().Any(text => text.Value == $"{number}")).OnStage);
    }

    [Fact]
    public void Winning_the_tenth_event_level_gives_the_chest_and_ends_the_event()
    {
        StartGame(won: 9, wonOfEvent: 9);                    // the normal level with the same number is not won yet
        ((IHomeEntrySource)Father).OnTapped();
        Tap("MotherDayPushLvPlay");
        game.Step(Second);
        TapLevel(10);
        game.Step(Second / 2);
        Tap("Play");
        game.Step(10 * Second);
        Assert.Equal("zvq_level_10010", GamePlay.mLevelInfo!.fileName);
        foreach (var goal in game.Board.mTargetList) goal.collected = goal.arrived = goal.required;
        game.WaitFor("VictoryWindow");
        game.Step(3 * Second);
        var coins = Inventory.gold.Value;
        Assert.InRange(Father.Levels[9].stars, 1, 3);
        Assert.Equal(
            (9, 0, 0),
            (ProgressManager.Instance.currentLevelIndex, ProgressManager.Instance.levels[9].stars, game.Status.TokensWon(LevelToken.pass)));

        Tap("Next");
        game.WaitFor("FatherDayCopyWindow");
        while (LoadingWindow.mIsLoading)
        {
            Assert.DoesNotContain("FatherDayCopyGetPrizeWindow", game.Windows);
            game.Step();
        }
        game.WaitFor("FatherDayCopyGetPrizeWindow");
        game.Step(Second);
        game.Screen.Keys.Up(Key.Escape);
        game.Step();
        game.Tap(game.Screen.Visible<Actor>().Single());
        game.Step(2 * Second);

        Assert.Equal(coins + 500, Inventory.gold);
        Assert.Equal(
            ["×500", "×2", "×2", "×2", "×2", "×2", "×2"],
            PanelHelper.GetPanel<MultiItemGetWindow>()!.Visible<MultiItemGetElement>().Select(item => item.Visible<Text>().Single().Value));
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        game.WaitFor("FatherDayCopyWindow", isOpen: false);
        Assert.False(MainGroupWindow.Instance!.IgnoresInput || Father.IsValid);
    }

    /// <summary>Developers can mark levels as won without playing them.</summary>
    [Fact]
    public void The_map_unlocks_the_level_after_one_that_was_won_while_it_was_closed()
    {
        StartGame(won: 9, wonOfEvent: 5);
        PanelHelper.ShowPanel<FatherDayCopyWindow>();
        game.Step(Second);
        PanelHelper.HidePanel<FatherDayCopyWindow>();
        Father.UpdateLevelStars(5, 1);
        PanelHelper.ShowPanel<FatherDayCopyWindow>();
        game.Step(Second);
        TapLevel(7);
        game.Step(Second / 2);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
    }

    [Fact]
    public void After_the_end_the_map_starts_no_more_levels()
    {
        StartGame(won: 9, wonOfEvent: 5);
        PanelHelper.ShowPanel<FatherDayCopyWindow>();
        game.Step(Second);
        game.MoveClock(TimeSpan.FromDays(10));
        TapLevel(6);
        game.Step(Second / 2);
        Assert.Equal((true, false), (MapGame.IsOpen<SimpleInfoTipWindow>(), MapGame.IsOpen<LevelPreviewWindow>()));
    }

    [Fact]
    public void The_chests_of_the_hard_levels_open_after_levels_1_3_6_10_and_16()
    {
        EventGate.Open();
        Mother.BeginNow(days: 3);
        var chests = new List<string>();
        for (var level = 0; level < 16; level++)
        {
            ((IEventWithLevels)Mother).OnLevelWon(level, 1);
            if (Mother.ClaimPrize() is { gold: > 0 } prize)
                chests.Add($"{level + 1}: {string.Join(' ', prize.ToPrizes().Select(static thing => thing.Count))}");
            Assert.Equal(0, Mother.ClaimPrize().gold);
        }
        Assert.Equal(["1: ×100", "3: ×100 ×1 ×1 ×1", "6: ×100 ×1 ×1 ×1", "10: ×200 ×1 ×1 ×1", "16: ×200 ×1 ×1 ×1"], chests);
        Assert.True(Mother.IsValid);
    }

    [Fact]
    public void Stars_of_event_levels_never_decrease_and_are_kept_until_the_event_starts_again()
    {
        EventGate.Open();
        Father.TryStart();
        foreach (var (level, stars) in ((int, int)[])[(0, 3), (2, 1), (0, 1)]) Father.UpdateLevelStars(level, stars);
        game.Step();

        var store = game.Running.Store;
        game.Dispose();
        game = TestGame.Start(now: "2020-06-22", store: store);
        EventGate.Open();
        Assert.Equal((3, 0, 1, 3), (Father.Levels[0].stars, Father.Levels[1].stars, Father.Levels[2].stars, Father.CurrentLevelIndex));
        Assert.True(Father.CheckExpire());
        Father.TryStart();
        Assert.False(Father.IsValid);
        Assert.Equal(3, Father.CurrentLevelIndex);

        Father.BeginNow(days: 1);
        Assert.Equal(0, Father.CurrentLevelIndex);
    }

    [Fact]
    public void Losing_an_event_level_does_not_count_as_a_loss_of_the_normal_level()
    {
        game.Level("r b\nb r", moves: 1, kind: LevelKind.father_day_level);
        GamePlay.mLevelInfo = Father.Levels[4];
        game.Status.movesOfferDeclined = true;
        game.Status.movesUsed = 1;
        game.Step(2 * Second);
        Assert.Equal((4, 0), (Inventory.live, ProgressManager.Instance.levels[4].failCount));
    }

    /// <summary>The player has no rockets, two bombs, and unlimited colour balls for ten minutes.</summary>
    [Fact]
    public void A_hard_event_level_starts_with_the_selected_boosters()
    {
        using var map = new MapGame(level: 6);
        foreach (var scene in Enum.GetValues<SceneId>()) map.Game.Running.Scenes.Register((int)scene, static () => new Node());
        map.Screen.Add(new PanelHelper());
        Inventory.SetPreProp1(0);
        Inventory.SetPreProp2(2);
        Inventory.SetGold(100);
        ReturnRewardManager.Instance.SetEntryValue(PrizeKind.prop_RandomPosBall, minutes: 10);
        PanelHelper.ShowPanel<MotherDayCopyEntryWindow>(window => window.SetLevel(Mother.Levels[4]));
        map.Game.Step(Second);
        var (entry, slots) = (PanelHelper.GetPanel<MotherDayCopyEntryWindow>()!, map.Screen.Visible<Slot>().ToArray());
        Assert.Equal([false, false, true], slots.Select(static slot => slot.IsSelected));

        map.Game.Tap(slots[0]);
        map.Game.Step(Second);
        map.Game.Tap(PanelHelper.GetPanel<BuyPropWindow>()!.Visible<CoinButton>().Single());
        map.Game.Step(Second);
        Assert.Equal([true, false, true], slots.Select(static slot => slot.IsSelected));

        map.Game.Tap(entry.Visible<TextButton>().Single());
        Assert.Equal(
            [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBall],
            GamePlay.mGameStatus.startBoosters.Select(static booster => booster.kind));
        Assert.Equal((Mother.Levels[4], SceneId.level_GamePlay), (GamePlay.mLevelInfo, LevelManager.Instance.targetScene));
    }

    [Theory]
    [InlineData("2020-06-09 12:00:00", false, false)]
    [InlineData("2020-06-12 12:00:00", true, false)]
    [InlineData("2020-06-14 00:00:01", false, true)]
    public void The_home_screen_announces_the_event_before_it_opens(string now, bool isAnnounced, bool isOpen)
    {
        using var map = new MapGame(level: 20, now: now);
        EventGate.Open();
        map.Visit();
        map.Game.Step(Second);
        var entry = HomeEntry.Of(Father);
        Assert.Equal(isAnnounced || isOpen, entry != null);
        if (entry == null) return;
        map.Game.Tap(entry);
        map.Game.Step();
        Assert.Equal((isAnnounced, isOpen), (MapGame.IsOpen<FatherDayCopyNoticeWindow>(), MapGame.IsOpen<FatherDayCopyEntryWindow>()));
    }
}
