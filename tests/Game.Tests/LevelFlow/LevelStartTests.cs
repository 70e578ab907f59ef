namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>Real levels, entered through their scene.</summary>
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

    [Fact]
    public void One_window_leads_to_the_next_until_the_player_may_play()
    {
        game.Status.startBoosters.Add(new(PrizeKind.prop_RandomPosRocket, isFree: true, fromWinStreak: false));
        Enter(Level(2));
        Assert.Contains("MissionTargetWindow", game.Windows);
        Assert.True(game.Running.Store.Get("zvq_KeyPlayerIsInGame", false));

        game.Step((int)(3.2f * Second));
        Assert.DoesNotContain("MissionTargetWindow", game.Windows);
        Assert.Contains("StartPropWindow", game.Windows);
        Assert.Equal("click", GameWindow.Instance!.All<Actor>().Single().Figure.Does);

        game.Step(2 * Second);
        Assert.Equal(["GameWindow"], game.Windows.Where(static window => window is "GameWindow" or "StartPropWindow" or "MissionTargetWindow"));
    }

    [Fact]
    public void Whoever_is_in_a_hurry_taps_the_goals_away_but_not_in_the_first_level()
    {
        ProgressManager.Instance.UpdateLevelStars(0, 3);
        Enter(Level(2));
        var middle = new System.Numerics.Vector2(360, 900);
        game.Step(Second);
        game.Tap(middle);                                    // the panel has not landed yet
        game.Step((int)(.8f * Second));
        Assert.Contains("MissionTargetWindow", game.Windows);
        game.Tap(middle);
        game.Step(Second / 2);
        Assert.DoesNotContain("MissionTargetWindow", game.Windows);
    }

    [Theory]
    [InlineData(-1)]                                         // there is no such file
    [InlineData(0)]
    [InlineData(100)]                                        // it ends among the cells, and would have neither goals nor moves
    public void A_damaged_level_is_refused_and_costs_nothing(int length)
    {
        var folder = Directory.CreateTempSubdirectory();
        var whole = File.ReadAllBytes(Path.Combine(TestGame.AssetFolder, GamePlay.ResPath_A, "zvq_level_0001.bytes"));
        if (length >= 0) File.WriteAllBytes(Path.Combine(folder.FullName, "damaged.bytes"), whole[..length]);
        GamePlay.ResPath = Path.GetRelativePath(TestGame.AssetFolder, folder.FullName);
        Enter(new() { fileName = "damaged" });
        folder.Delete(recursive: true);
        Assert.Contains("InfoTipWindow", game.Windows);
        Assert.DoesNotContain("GameWindow", game.Windows);
        Assert.Equal((GameRunState.none, false), (game.Status.runState, game.Running.Store.Get("zvq_KeyPlayerIsInGame", false)));

        game.Step(10 * Second);
        Assert.Equal((5, 0, 0), (Inventory.live.Value, ProgressManager.Instance.currentLevelIndex, game.Status.failStreak));
    }

    /// <summary>Also when there is nothing to read: nobody is shown a second one.</summary>
    [Theory]
    [InlineData(LevelKind.gold_level, 0, true)]
    [InlineData(LevelKind.gold_level, 5, false)]
    [InlineData(LevelKind.normal, 0, false)]
    public void One_gold_level_explains_itself(LevelKind kind, int index, bool explained)
    {
        game.Level("r r b b");
        GamePlay.mLevelInfo = new() { kind = kind, index = index, guideFileName = "no guide" };
        game.Board.ShowLevelGuide();
        Assert.Equal(explained, game.Running.Store.Get("has_guide_gold_level", false));
    }

    [Fact]
    public void The_lowest_rows_are_seen_first_and_the_board_waits_for_that()
    {
        game.Level("r r b b\ny y g g\nr r b b\ng g y bx", more: "below:\nr r b b\ny y g g\nr r b b\ny y g g");
        game.Board.ShowReserveRows();
        game.Step();
        Assert.Equal(4 * GamePlay.Scale_Y, game.Board.mContent.Position.Y, 3);

        game.Board.BeginStartIntro();
        game.Step(Second);                                   // half a second of rest, then 3.04 units at 5 a second
        game.Tap(0, 1);
        Assert.Equal(0, game.Status.movesUsed);
        game.Step(Second / 5);
        game.Tap(0, 1);
        Assert.Equal((0, 1), (game.Board.mContent.Position.Y, game.Status.movesUsed));
    }
}
