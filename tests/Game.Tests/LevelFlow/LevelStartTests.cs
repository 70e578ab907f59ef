namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>Start of levels from their files, through the level scene.</summary>
public sealed class LevelStartTests : IDisposable
{
    const int Second = 60;

    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    void Enter(LevelInfo level)
    {
        GamePlay.mLevelInfo = level;
        game.Screen.Add(new LevelScene());
        game.Step(2);
    }

    static LevelInfo Level(int number) => ProgressManager.Instance.levels[number - 1];

    /// <summary>The game may have been left open on the home screen for days.</summary>
    [Fact]
    public void A_level_counts_for_the_events_that_run_when_it_begins()
    {
        ProgressManager.Instance.UpdateLevelStars(59, 3);
        var streak = WinningStreakDataManager.Instance;
        streak.Renew();
        game.MoveClock(TimeSpan.FromDays(4));
        Assert.False(streak.IsRunning);
        Enter(Level(61));
        Assert.True(streak.IsRunning);
    }

    [Fact]
    public void At_the_start_of_a_level_its_windows_open_one_after_another()
    {
        game.Status.startBoosters.Add(new(PrizeKind.prop_RandomPosRocket, isFree: true, fromWinStreak: false));
        Enter(Level(2));
        Assert.Contains("MissionTargetWindow", game.Windows);
        Assert.True(game.Running.Store.Get("zvq_KeyPlayerIsInGame", false));

        game.Step((int)(3.2f * Second));
        Assert.DoesNotContain("MissionTargetWindow", game.Windows);
        Assert.Contains("StartPropWindow", game.Windows);
        Assert.Equal("click", GameWindow.Instance!.All<Actor>().Single().Figure.CurrentAnimation);

        game.Step(2 * Second);
        Assert.Equal(
            ["GameWindow"],
            game.Windows.Where(static window => window is "GameWindow" or "StartPropWindow" or "MissionTargetWindow"));
    }

    [Fact]
    public void A_tap_closes_the_goals_early_except_in_the_first_level()
    {
        ProgressManager.Instance.UpdateLevelStars(0, 3);
        Enter(Level(2));
        var middle = new System.Numerics.Vector2(360, 900);
        game.Step(Second);
        game.Tap(middle);                                    // the panel is still moving in
        game.Step((int)(.8f * Second));
        Assert.Contains("MissionTargetWindow", game.Windows);
        game.Tap(middle);
        game.Step(Second / 2);
        Assert.DoesNotContain("MissionTargetWindow", game.Windows);
    }

    [Theory]
    [InlineData(-1)]                                         // no such file
    [InlineData(0)]
    [InlineData(100)]                                        // ends within the cells, so goals and moves are missing
    public void A_damaged_level_file_shows_a_message_and_costs_no_life(int length)
    {
        var folder = Directory.CreateDirectory(Path.Combine(TestGame.AssetFolder, $"{Guid.NewGuid():N}"));
        var whole = File.ReadAllBytes(Path.Combine(TestGame.AssetFolder, GamePlay.ResPath_A, "zvq_level_0001.bytes"));
        if (length >= 0) File.WriteAllBytes(Path.Combine(folder.FullName, "damaged.bytes"), whole[..length]);
        GamePlay.ResPath = folder.Name;
        Enter(new() { fileName = "damaged" });
        folder.Delete(recursive: true);
        Assert.Contains("InfoTipWindow", game.Windows);
        Assert.DoesNotContain("GameWindow", game.Windows);
        Assert.Equal((GameRunState.none, false), (game.Status.runState, game.Running.Store.Get("zvq_KeyPlayerIsInGame", false)));

        game.Step(10 * Second);
        Assert.Equal((5, 0, 0), (Inventory.live.Value, ProgressManager.Instance.currentLevelIndex, game.Status.failStreak));
    }

    /// <summary>The guide is marked as shown even if its file is missing.</summary>
    [Theory]
    [InlineData(LevelKind.gold_level, 0, true)]
    [InlineData(LevelKind.gold_level, 5, false)]
    [InlineData(LevelKind.normal, 0, false)]
    public void The_guide_for_gold_levels_is_shown_only_in_the_first_one(LevelKind kind, int index, bool explained)
    {
        game.Level("r r b b");
        GamePlay.mLevelInfo = new() { kind = kind, index = index, guideFileName = "no guide" };
        game.Board.ShowLevelGuide();
        Assert.Equal(explained, game.Running.Store.Get("has_guide_gold_level", false));
    }

    [Fact]
    public void The_board_first_shows_its_lowest_rows_and_ignores_taps_until_it_has_scrolled()
    {
        game.Level("r r b b\ny y g g\nr r b b\ng g y bx", more: "below:\nr r b b\ny y g g\nr r b b\ny y g g");
        game.Board.ShowReserveRows();
        game.Step();
        Assert.Equal(4 * GamePlay.Scale_Y, game.Board.mContent.Position.Y, 3);

        game.Board.BeginStartIntro();
        game.Step(Second);                                   // waits half a second, then scrolls 3.04 units at 5 units per second
        game.Tap(0, 1);
        Assert.Equal(0, game.Status.movesUsed);
        game.Step(Second / 5);
        game.Tap(0, 1);
        Assert.Equal((0, 1), (game.Board.mContent.Position.Y, game.Status.movesUsed));
    }
}
