namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>The way from the map through a level to the next one, with all windows and events that a player has.</summary>
public sealed class JourneyTests : IDisposable
{
    const int Second = 60;

    readonly TestGame game = TestGame.Start(now: "2023-10-10 12:00");        // without a festival, whose presents would open in between

    public void Dispose() => game.Dispose();

    void Tap(string key)
    {
        game.Step();
        game.Tap(key);
    }

    /// <summary>Opens the map for a player who has won this number of levels.</summary>
    void OpenMap(int won)
    {
        game.Running.Store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        game.Running.Store.Set("zvq_KeyGameProgress", string.Concat(Enumerable.Repeat("3,", won)));
        GameStart.Begin();
        game.Step(5 * Second);
    }

    void StartLevel()
    {
        MainGroup_Home.Instance!.PlayNextLevel();
        game.Step(20);
        Tap("Play");
        game.WaitFor("GameWindow");
    }

    void Begin()
    {
        StartLevel();
        game.Step(8 * Second);
        Assert.Equal(GameRunState.running, game.Status.runState);
    }

    void MeetGoals()
    {
        foreach (var goal in game.Board.mTargetList) goal.collected = goal.arrived = goal.required;
    }

    [Fact]
    public void Winning_a_level_leads_to_the_preview_of_the_next()
    {
        OpenMap(won: 7);                                     // from the tenth level on, other windows appear in between
        Begin();
        MeetGoals();

        game.WaitFor("EndRocketWindow");
        game.WaitFor("VictoryWindow");
        game.Step(3 * Second);
        Assert.Equal((8, 5), (ProgressManager.Instance.currentLevelIndex, PlayerDataManager.Instance.inventory.live));

        Tap("Next");
        game.WaitFor("LevelPreviewWindow");
        Assert.Contains("Level 9", game.Screen.Visible<Text>().Select(text => text.Value.Replace('\u00a0', ' ')));
    }

    [Fact]
    public void Losing_a_level_costs_one_life_and_trying_again_uses_the_selected_boosters()
    {
        OpenMap(won: 9);
        Begin();
        game.Status.movesUsed = game.Status.movesLimit;

        game.WaitFor("MovesUseOutWindow");
        game.Step(2 * Second);
        PanelHelper.GetPanel<MovesUseOutWindow>()!.mAc_ESC!();
        game.WaitFor("FailWindow");
        game.Step(Second);
        Assert.Equal(4, PlayerDataManager.Instance.inventory.live);

        game.Tap(game.Screen.Visible<Slot>().First());
        Tap("TryAgain");
        game.Step(8 * Second);
        var inventory = PlayerDataManager.Instance.inventory;
        Assert.Equal(
            (0, GameRunState.running, 4, 0),
            (game.Status.movesUsed, game.Status.runState, inventory.live, inventory.randomPosRocket));
        Assert.Equal(1, game.Board.CountPiecesOfType(EItemType.rocket, includeMoving: true));
    }

    /// <summary>
    /// New players go from level to level without the map. A player who quits a level to see the map must not be sent to the next level.
    /// </summary>
    [Fact]
    public void A_player_who_leaves_a_level_for_the_map_stays_there()
    {
        OpenMap(won: 3);
        Begin();
        MeetGoals();
        game.WaitFor("VictoryWindow");
        game.Step(3 * Second);
        Tap("Next");
        game.Step(12 * Second);
        Assert.Equal((4, GameRunState.running), (GamePlay.mLevelInfo!.index, game.Status.runState));

        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Quit");
        game.Step(Second);
        PanelHelper.GetPanel<ReplayWindow>()!.mAc_ESC!();
        game.WaitFor("MainGroupWindow");
        game.Step(5 * Second);

        Assert.DoesNotContain("LevelPreviewWindow", game.Windows);
    }

    /// <summary>The music of a level begins 3.3 seconds after its start.</summary>
    [Fact]
    public void The_music_does_not_begin_in_a_level_that_the_player_leaves()
    {
        OpenMap(won: 7);
        StartLevel();
        game.Step(3 * Second);
        LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);
        game.Step(Second / 2);
        Assert.Equal(0, AudioManager.Instance.MusicAudio!.PlayingSounds.Length);

        game.WaitFor("MainGroupWindow");
        game.Step(5 * Second);
        StartLevel();
        game.Step(Second);
        QuitConfirmWindow.Ask();
        game.Step(Second);
        Tap("Quit");
        game.Step(4 * Second);
        Assert.Equal(0, AudioManager.Instance.MusicAudio!.PlayingSounds.Length);

        Tap("TryAgain");
        game.Step(5 * Second);
        Assert.Equal("music_gaming_1", AudioManager.Instance.MusicAudio!.PlayingSounds[0].Clip.Name);
    }

    /// <summary>
    /// The next start grants all rewards of the level, but only once. In this test, the third star depends on the points for the remaining
    /// moves, which the final animation would have added.
    /// </summary>
    [Fact]
    public void A_level_stays_won_when_the_program_ends_during_the_final_animation()
    {
        OpenMap(won: 9);
        Begin();
        game.Status.movesUsed = game.Status.movesLimit - 5;
        game.Status.score = game.Status.targetScore - 500;
        MeetGoals();
        game.WaitFor("EndRocketWindow");

        for (var starts = 1; starts <= 2; starts++)
        {
            using var next = TestGame.Start(store: game.Running.Store);
            GameStart.Begin();
            next.Step(5 * Second);

            var progress = ProgressManager.Instance;
            var lives = PlayerDataManager.Instance.inventory.live;
            Assert.Equal((10, 3, 5), (progress.currentLevelIndex, progress.levels[9].stars, lives));
            Assert.Equal(3, PlayerDataManager.Instance.inventory.collectStarNum);
        }
    }
}
