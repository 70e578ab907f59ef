namespace Cubegrove.Game.Tests.Events;

public sealed class PushLevelTests : FlowTests
{
    /// <summary>Index of the first level with crowns, and number of bombs that the player owns.</summary>
    const int UnlockIndex = 26, OwnedBombs = 9;

    static PushLevelManager Push => PushLevelManager.Instance;

    /// <summary>Wins the newest level this many times, with the notifications that the board sends.</summary>
    void Win(int levels)
    {
        for (var i = 0; i < levels; i++)
        {
            var index = Progress.currentLevelIndex;
            Managers.Notify<IBoardListener>(static manager => manager.OnGoalsMet());
            Progress.UpdateLevelStars(index, 1);
        }
    }

    LevelPreviewWindow Preview(int index)
    {
        if (PanelHelper.Instance == null) game.Screen.Add(new PanelHelper());
        var window = Open<LevelPreviewWindow>();
        window.SetLevel(Progress.levels[index]);
        game.Step();
        return window;
    }

    StartBoosterRecord[] StartAndGetBoosters(int index)
    {
        Tap(Preview(index), "Play");
        DeclineVideo();
        return [.. game.Status.startBoosters];
    }

    void DeclineVideo() => Tap(PanelHelper.GetPanel<FreeBoosterBeforeWindow>()!, "NoThanks");

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(5, 3)]
    public void Each_consecutive_win_adds_a_free_bomb_to_the_next_new_level_up_to_three(int wins, int bombs)
    {
        Progress.UpdateLevelStars(UnlockIndex - 1, 3);
        inventory.randomPosBomb.Value = OwnedBombs;
        Win(wins);
        Assert.Equal(
            Enumerable.Repeat(new StartBoosterRecord(PrizeKind.prop_RandomPosBomb, isFree: true, fromWinStreak: true), bombs),
            StartAndGetBoosters(Progress.currentLevelIndex));
        Assert.Equal((wins, OwnedBombs), (Push.WinCount, inventory.randomPosBomb));
    }

    [Fact]
    public void An_older_level_gets_no_free_bombs_but_losing_it_ends_the_streak()
    {
        Progress.UpdateLevelStars(UnlockIndex - 1, 3);
        Win(2);
        Assert.Single(Preview(9).Visible<GoalRow>());
        Assert.Empty(StartAndGetBoosters(9));
        Assert.Equal(2, Push.WinCount);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal(0, Push.WinCount);
    }

    [Fact]
    public void Wins_count_only_after_the_crowns_are_unlocked()
    {
        Progress.UpdateLevelStars(UnlockIndex - 2, 3);
        Win(1);
        Assert.Equal((true, 0), (PushLevelManager.IsUnlocked, Push.WinCount));
        Win(1);
        Assert.Equal(1, Push.WinCount);
    }

    [Fact]
    public void The_level_preview_animates_a_new_crown_once()
    {
        Progress.UpdateLevelStars(UnlockIndex - 1, 3);
        Win(1);
        Push.SnapshotWinCount();
        Win(1);
        var window = Preview(Progress.currentLevelIndex);
        Wait(.45f);
        Assert.Contains("1/3", Texts(window));
        Wait(.1f);
        Assert.Contains("2/3", Texts(window));

        window.SetLevel(Progress.levels[Progress.currentLevelIndex]);
        Assert.Contains("2/3", Texts(window));
    }

    /// <summary>Hiding the preview stops the animation.</summary>
    [Fact]
    public void A_new_crown_is_there_when_the_player_returns_from_the_details_window()
    {
        Progress.UpdateLevelStars(UnlockIndex - 1, 3);
        Win(1);
        var window = Preview(Progress.currentLevelIndex);
        OpenDetails(window);
        PanelHelper.GetPanel<PushLevelDetailWindow>()!.OnEscape();
        Wait(1);
        Assert.True(window.Active);
        Assert.Contains("1/3", Texts(window));
    }

    void OpenDetails(LevelPreviewWindow window)
    {
        game.Tap(window.Visible<PushLevelWidget>().Single().Visible<Button>().Single());
        Wait(1);
    }

    /// <summary>The details window covers the level preview. Its Play button starts the level with the selected boosters.</summary>
    [Fact]
    public void A_level_started_from_the_details_window_has_the_selected_boosters()
    {
        Progress.UpdateLevelStars(UnlockIndex - 1, 3);
        inventory.randomPosRocket.Value = 1;
        var window = Preview(Progress.currentLevelIndex);
        game.Tap(window.Visible<Slot>().First());
        OpenDetails(window);
        Assert.False(window.Active);

        Tap(PanelHelper.GetPanel<PushLevelDetailWindow>()!, "Play");
        Wait(1);
        DeclineVideo();
        Assert.Equal([new(PrizeKind.prop_RandomPosRocket, isFree: false, fromWinStreak: false)], game.Status.startBoosters);
        Assert.Equal(SceneId.level_GamePlay, LevelManager.Instance.targetScene);
    }

    [Fact]
    public void Lost_crowns_disappear_one_after_another()
    {
        Progress.UpdateLevelStars(UnlockIndex - 1, 3);
        game.Status.crownLevelAtStart = 3;
        var panel = new PushLevelLose();
        game.Screen.Add(panel);
        panel.Refresh();
        var captions = new List<string>();
        for (var step = 0; step < 60; step++)
        {
            game.Step();
            captions.Add(panel.Visible<Bar>().Single().Caption.Value);
        }
        Assert.Equal(["3/3", "2/3", "1/3", "0/3"], captions.Distinct());
    }
}
