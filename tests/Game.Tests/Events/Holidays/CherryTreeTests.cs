namespace Cubegrove.Game.Tests.Events;

public sealed class CherryTreeTests : FlowTests
{
    static Snowman2021Manager Tree => Snowman2021Manager.Instance;

    /// <summary>Opens the map. The player has won 50 levels, so the newest level has the index 50.</summary>
    public CherryTreeTests()
    {
        EventGate.Open();
        Managers.Restrict<IScheduled>(nameof(Snowman2021Manager));
        Progress.UpdateLevelStars(49, 3);
        VisitMap("2023-04-07 23:50");
    }

    void VisitMap(string now)
    {
        game.SetClock(now);
        MapUpkeep.Run(MapUpkeep.Table);
    }

    static void Burst(int count, EItemType type = EItemType.cube, EColorType colour = EColorType.green)
    {
        for (var i = 0; i < count; i++) Managers.Notify<IBoardListener>(manager => manager.OnCleared(type, colour, 0, 0));
    }

    VictoryWindow Win(int count)
    {
        StartLevel(50);
        Burst(count);
        Burst(5, colour: EColorType.red);                    // another colour, which doesn't count
        return Open<VictoryWindow>();
    }

    void Reach(int stage, int collected)
    {
        game.Running.Store.Set("veko_KeyCurStage_Sakura20220302", stage);
        game.Running.Store.Set("veko_KeyProgressInCurStage_Snowman2021Manager", collected);
    }

    Snowman2021Window OpenOnMap()
    {
        if (PanelHelper.Instance == null) game.Screen.Add(new PanelHelper());
        return Open<Snowman2021Window>();
    }

    (int Coins, int LifeMinutes, int BombMinutes) Owned =>
        (inventory.gold,
            RoundToFive(PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft()),
            RoundToFive(ReturnRewardManager.Instance.GetEntryValue(PrizeKind.prop_RandomPosBomb) / 60));

    static int RoundToFive(int minutes) => (minutes + 2) / 5 * 5;

    [Fact]
    public void Each_stage_has_its_own_task_and_begins_on_a_new_day()
    {
        Win(410).Active = false;
        Assert.True(Tree.CanClaimPrize);
        var window = OpenOnMap();
        Tap(window, "Claim");
        Wait(3);
        Tap(window, "NoThanks");
        Assert.Contains("All done for today. See you tomorrow!", Texts(window));
        window.Active = false;

        VisitMap("2023-04-08 00:01");
        Assert.Contains("0/50", Texts(OpenOnMap()));
        StartLevel(51);
        Burst(3, EItemType.bomb, EColorType.none);
        Open<VictoryWindow>();
        Assert.Equal((1, 3), (Tree.CurStage, Tree.ProgressInCurStage));
    }

    [Fact]
    public void A_video_doubles_the_prize_once_except_its_coins()
    {
        Reach(stage: 4, collected: 800);
        var coins = inventory.gold.Value;
        var window = OpenOnMap();
        Tap(window, "Claim");
        game.Step(2);
        Assert.Equal((coins + 1000, 30, 15), Owned);
        Wait(1);
        Tap(window, "Double");
        WatchVideo();
        Assert.Equal((coins + 1000, 60, 30), Owned);
        Wait(1);
        Assert.Equal(
            ["×1,000", "60m", "30m", "30m", "30m"],
            Texts(PanelHelper.GetPanel<MultiItemGetWindow>()!).Where(static text => text.Any(char.IsDigit)));
        GameInterfaceManager.Instance.PlayVideoComplete("true");
        Tree.ClaimStagePrizeAgain();
        Assert.Equal((coins + 1000, 60, 30), Owned);
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        Wait(.5f);
        Assert.Contains("Congratulations!", Texts(window));
        Assert.False(Tree.AdvanceStage());
    }

    [Fact]
    public void An_unclaimed_prize_keeps_the_event_open_after_its_end()
    {
        Reach(stage: 0, collected: 400);
        VisitMap("2023-05-01 12:00");
        Assert.True(Tree.IsValid);
        var window = OpenOnMap();
        window.OnEscape();
        Tap(window, "Claim");
        Wait(3);
        Tap(window, "NoThanks");
        Wait(.5f);
        Assert.False(window.Shown || Tree.IsValid);
    }

    [Theory]
    [InlineData(0, 3, 3, 3)]
    [InlineData(0, 25, 10, 25)]
    [InlineData(398, 25, 2, 400)]                            // limited to what the stage needs
    public void Collected_items_fly_into_the_progress_bar_in_the_victory_window(int before, int collected, int copies, int shown)
    {
        Reach(stage: 0, before);
        var window = Win(collected);
        var show = window.All<SnowmanVictoryWidget>().Single();
        var sky = show.Visible<Space>().Single();
        Assert.Contains($"{before}/400", window.Visible<Text>().Select(static text => text.Value));
        Wait(2.55f);
        var (flown, seen, last) = (0, sky.All<Sheet>().ToHashSet(), "");
        while (!show.Destroyed)
        {
            flown += sky.All<Sheet>().Count(seen.Add);
            last = show.All<Text>().Select(static text => text.Value).LastOrDefault(static text => text.EndsWith("/400")) ?? last;
            game.Step();
        }
        Assert.Equal((copies, $"{shown}/400"), (flown, last));
    }
}
