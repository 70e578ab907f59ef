namespace Cubegrove.Game.Tests.Events;

public sealed class AnniversaryTests : FlowTests
{
    static AnniversaryManager Christmas => Anniversary2022Manager.Instance;
    static AnniversaryManager NewYear => Anniversary2022NewYear2023Manager.Instance;

    /// <summary>Opens the map during the Christmas event. The player has won 50 levels, so the newest level has the index 50.</summary>
    public AnniversaryTests()
    {
        EventGate.Open();
        Managers.Restrict<IScheduled>(nameof(Anniversary2022Manager), nameof(Anniversary2022NewYear2023Manager));
        Progress.UpdateLevelStars(49, 3);
        VisitMap("2022-12-13 12:00");
    }

    void VisitMap(string now)
    {
        game.SetClock(now);
        MapUpkeep.Run(MapUpkeep.Table);
    }

    static void Burst(int cubes, EColorType colour = EColorType.blue)
    {
        for (var i = 0; i < cubes; i++) Managers.Notify<IBoardListener>(manager => manager.OnCleared(EItemType.cube, colour, 0, 0));
    }

    VictoryWindow Win(int level, int cubes)
    {
        StartLevel(level);
        Burst(cubes);
        return Open<VictoryWindow>();
    }

    Anniversary2022Window OpenOnMap()
    {
        game.Screen.Add(new PanelHelper());
        return Open<Anniversary2022Window>();
    }

    /// <summary>Starts a period in which everything counts double.</summary>
    void StartBonusTime(int minutes) =>
        game.Running.Store.Set("zvq_KeyDoubleEndTime_Anniversary2022Manager", Clock.Now.AddMinutes(minutes));

    void Reach(int stage, int collected)
    {
        game.Running.Store.Set("veko_KeyCurStage_Anniversary2022Manager", stage);
        game.Running.Store.Set("veko_KeyProgressInCurStage_Anniversary2022Manager", collected);
    }

    // ---- collecting

    [Fact]
    public void Cubes_of_a_new_level_count_when_it_is_won_and_double_during_the_bonus_time()
    {
        StartBonusTime(minutes: 5);
        StartLevel(50);
        Burst(30);
        PlayerDataManager.Instance.LoseLevel();
        Win(50, cubes: 50).Active = false;
        Assert.Equal((100, true), (Christmas.ProgressInCurStage, Christmas.CanClaimPrize));

        var hammers = inventory.hammerNum.Value;
        Christmas.ClaimPrize();
        Christmas.ClaimPrize();
        Assert.Equal((hammers + 1, 1, 0), (inventory.hammerNum, Christmas.CurStage, Christmas.ProgressInCurStage));
        Win(50, cubes: 50);                                  // the same level again
        Assert.Equal(0, Christmas.ProgressInCurStage);
    }

    [Fact]
    public void The_Christmas_event_counts_only_blue_cubes()
    {
        StartLevel(50, "b b r r\ny g y g");
        PanelHelper.ShowPanel<AchievementTipWindow>();
        game.Status.runState = GameRunState.running;
        game.Tap(0, 1);
        game.Step(30);
        game.Tap(2, 1);
        game.Step(30);
        Assert.Equal(2, AchievementTipWindow.Instance!.All<AchievementTipElement>().Count());
        Open<VictoryWindow>();
        Assert.Equal(2, Christmas.ProgressInCurStage);
    }

    // ---- change from Christmas to New Year

    [Fact]
    public void The_New_Year_event_begins_after_the_last_Christmas_prize_is_claimed()
    {
        Reach(stage: 2, collected: 90);
        VisitMap("2022-12-27 12:00");
        Assert.Equal((true, false), (Christmas.IsValid, NewYear.IsValid));
        var window = OpenOnMap();
        window.OnEscape();
        Wait(.5f);
        Assert.Equal((false, true), (window.Shown, Christmas.CanClaimPrize));
        Open<Anniversary2022Window>();
        Tap(window, "Claim");
        window.OnEscape();                                   // can't be closed while the prize flies
        Wait(1.2f);
        game.Tap(new System.Numerics.Vector2(360, 640));
        Wait(2);
        Assert.Equal((true, 3, -1), (window.Shown, Christmas.CurStage, DoublePrizeManager.Instance.GetRemainingSeconds()));
        window.OnEscape();
        VisitMap("2022-12-27 13:00");
        Assert.Equal((false, true), (Christmas.IsValid, NewYear.IsValid));

        StartLevel(50);
        Burst(7);
        Burst(4, EColorType.red);
        Open<VictoryWindow>();
        Assert.Equal((0, 4), (Christmas.ProgressInCurStage, NewYear.ProgressInCurStage));
    }

    [Fact]
    public void After_a_claim_the_window_shows_the_next_prize()
    {
        Reach(stage: 0, collected: 60);
        var window = OpenOnMap();
        Tap(window, "Claim");
        Wait(1.2f);
        game.Tap(new System.Numerics.Vector2(360, 640));
        Wait(2);
        Assert.Equal(["0/80", "60m", "Go"], Texts(window)[2..]);
    }

    [Fact]
    public void Bonus_minutes_won_during_the_bonus_time_are_added()
    {
        Reach(stage: 2, collected: 80);
        Christmas.ClaimPrize();
        game.MoveClock(TimeSpan.FromMinutes(10));
        Reach(stage: 7, collected: 80);
        Christmas.ClaimPrize();
        Assert.InRange(Christmas.GetDoubleRemainingSeconds(), 50 * 60 - 2, 50 * 60);
    }

    [Fact]
    public void After_the_last_stage_nothing_more_is_collected()
    {
        Reach(stage: 21, collected: 3000);
        var window = OpenOnMap();
        Tap(window, "Claim");
        Wait(1.2f);
        game.Tap(new System.Numerics.Vector2(360, 640));
        Wait(1);
        Assert.Contains("All stages done. Fantastic!", Texts(window));
        window.Active = false;
        Win(50, cubes: 20);
        Assert.Equal((22, 0, false), (Christmas.CurStage, Christmas.ProgressInCurStage, Christmas.CanClaimPrize));
    }

    // ---- animation in the victory window

    [Theory]
    [InlineData(37, true, 10, 1f, 74)]
    [InlineData(3, false, 3, .2f, 3)]
    public void Collected_cubes_fly_into_the_globe_in_the_victory_window(
        int cubes, bool isDoubled, int copies, float countingSeconds, int collected)
    {
        if (isDoubled) StartBonusTime(minutes: 5);
        var window = Win(50, cubes);
        Assert.Equal(collected, Christmas.ProgressInCurStage);
        var show = window.All<AnniversaryVictoryWidget>().Single();
        var sky = show.Visible<Space>().Single();
        Assert.Contains($"×{cubes}", Numbers());
        Wait(2.75f);
        if (isDoubled)
        {
            Wait(.35f);
            Assert.Contains("×74", Numbers());
            Wait(.4f);
        }
        var (launchSteps, seen, steps, countedAtStep) = (new List<int>(), sky.All<Sheet>().ToHashSet(), 0, 0);
        for (; !show.Destroyed; steps++)
        {
            game.Step();
            foreach (var sheet in show.Destroyed ? [] : sky.All<Sheet>())
                if (seen.Add(sheet)) launchSteps.Add(steps);
            if (countedAtStep == 0 && launchSteps.Count > 0 && Numbers().All(static number => number == "")) countedAtStep = steps;
        }
        Assert.Equal(copies, launchSteps.Count);
        Assert.All(launchSteps.Zip(launchSteps.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 6, 7));
        Assert.InRange((countedAtStep - launchSteps[0]) / 60f, countingSeconds - .04f, countingSeconds + .04f);

        string[] Numbers() => [.. show.All<Text>().Select(static text => text.Value)];
    }

    [Fact]
    public void Closing_the_victory_window_early_keeps_the_collected_cubes()
    {
        var window = Win(50, cubes: 12);
        Wait(3);
        Tap(window, "Next");
        window.Active = false;
        game.Step(200);
        Assert.Empty(window.All<AnniversaryVictoryWidget>());
        Assert.Equal(12, Christmas.ProgressInCurStage);
    }
}
